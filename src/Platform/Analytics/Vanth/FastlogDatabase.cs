using Microsoft.Data.Sqlite;

namespace KestromPlatform.AnalyticsVanth;

/// <summary>The queue of events that the log service does not have yet, as it lies on the disk.</summary>
sealed class FastlogDatabase : IDisposable
{
    const int Corrupt = 11, NoDatabase = 26;
    static readonly TimeSpan Expiry = TimeSpan.FromDays(3);

    readonly SqliteConnection file;

    FastlogDatabase(string path)
    {
        KeepFromOthers(path);
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        file.Open();
    }

    /// <summary>A damaged queue is not worth a game that collects nothing any more: it begins anew.</summary>
    public static FastlogDatabase Open(string path)
    {
        var database = new FastlogDatabase(path);
        try
        {
            // An event that a power failure takes is no loss; a frame that waits for the disk is one.
            database.Do("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
            database.Do("CREATE TABLE IF NOT EXISTS fastlog (Id TEXT PRIMARY KEY, TimeStamp INTEGER, EventName TEXT, Log TEXT, State INTEGER, TryCount INTEGER)");
            // Else damage further in would show at some event, and again at each start.
            database.Check();
            // Here, so that it doesn't grow for ever where there is never a network.
            database.DeleteExpired();
            return database;
        }
        catch (SqliteException e)
        {
            database.Dispose();
            if (e.SqliteErrorCode is not (Corrupt or NoDatabase)) throw;
            Debugger.Error("The queue of events is damaged and begins anew: " + e.Message);
            Delete(path);
            return Open(path);
        }
    }

    /// <summary>While nobody has it open.</summary>
    public static void Delete(string path)
    {
        foreach (var part in new[] { path, path + "-wal", path + "-shm" }) File.Delete(part);
    }

    /// <summary>Its companions take over who may read it.</summary>
    static void KeepFromOthers(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        using var file = File.OpenHandle(path, FileMode.OpenOrCreate, FileAccess.Write);
        File.SetUnixFileMode(file, Disk.UserOnly);
    }

    /// <summary>At the end of the queue, also when it had a place there.</summary>
    public void Add(LogSchema log) => Do("INSERT OR REPLACE INTO fastlog VALUES ($id, $time, $event, $log, $state, $tries)",
        ("$id", log.LogSchemaId.ToString()), ("$time", log.TimeStamp.Ticks), ("$event", log.EventName), ("$log", Json.Write(log.Log)),
        ("$state", (int)log.State), ("$tries", log.TryCount));

    public void Update(LogSchema log) => Do("UPDATE fastlog SET State = $state, TryCount = $tries WHERE Id = $id",
        ("$id", log.LogSchemaId.ToString()), ("$state", (int)log.State), ("$tries", log.TryCount));

    public void Delete(LogSchema log) => Do("DELETE FROM fastlog WHERE Id = $id", ("$id", log.LogSchemaId.ToString()));

    /// <summary>What was on its way when the last run ended begins anew.</summary>
    public int MakeFresh() => Do("UPDATE fastlog SET State = 0, TryCount = 0 WHERE State = 1");

    /// <summary>Those that are not on their way, as they stand in the queue.</summary>
    public List<LogSchema> Waiting(int most)
    {
        using var command = Command("SELECT * FROM fastlog WHERE State <> 1 ORDER BY rowid LIMIT $most", ("$most", most));
        using var row = command.ExecuteReader();
        var waiting = new List<LogSchema>();
        while (row.Read())
            waiting.Add(new LogSchema(row.GetGuid(0), new DateTime(row.GetInt64(1), DateTimeKind.Utc), row.GetString(2),
                Json.Read<OrderedDictionary<string, string>>(row.GetString(3))!) { State = (LogState)row.GetInt32(4), TryCount = row.GetInt32(5) });
        return waiting;
    }

    /// <summary>What happened three days ago nobody wants to know.</summary>
    void DeleteExpired() => Do("DELETE FROM fastlog WHERE TimeStamp < $time", ("$time", (Clock.UtcNow - Expiry).Ticks));

    void Check()
    {
        using var command = Command("PRAGMA quick_check(1)");
        if (command.ExecuteScalar() is not "ok" and var damage) throw new SqliteException($"{damage}", Corrupt);
    }

    /// <summary>How many rows it changed.</summary>
    int Do(string text, params ReadOnlySpan<(string Name, object Value)> values)
    {
        using var command = Command(text, values);
        return command.ExecuteNonQuery();
    }

    SqliteCommand Command(string text, params ReadOnlySpan<(string Name, object Value)> values)
    {
        var command = file.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value);
        return command;
    }

    public void Dispose() => file.Dispose();
}
