using Microsoft.Data.Sqlite;

namespace Fennoway.Services;

/// <summary>The file in which all services keep what they know. They take turns at it, so that no two calls ever meet.</summary>
sealed class Store : IDisposable
{
    const int Corrupt = 11, NoDatabase = 26;

    readonly SemaphoreSlim turn = new(1);
    readonly SqliteConnection file;
    readonly List<Action> told = [];

    Store(string path)
    {
        // Its companions take over who may read it.
        if (!OperatingSystem.IsWindows() && !File.Exists(path))
            new FileStream(path, new FileStreamOptions
            {
                Mode = FileMode.OpenOrCreate,
                Access = FileAccess.Write,
                UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
            }).Dispose();
        file = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        file.Open();
    }

    /// <summary>A damaged file is put aside and told of: the game comes back with its account, and goes on with a new one.</summary>
    public static Store Open(string folder, Action<Exception> failed)
    {
        var path = Path.Combine(folder, "services.db");
        var store = new Store(path);
        Exception damage;
        try
        {
            // With its usual 2 MB in memory it is three times as slow among 100,000 players. All else is right by itself: what is
            // committed has reached the disk, references are checked.
            store.Do("PRAGMA journal_mode = WAL; PRAGMA cache_size = -32000");
            // Else damage further in would show at some call, and again at each start.
            if (store.Read("PRAGMA quick_check(1)", row => row.GetString(0)) is ["ok"]) return store;
            damage = new InvalidDataException("The file of the services is damaged");
        }
        catch (SqliteException e) when (e.SqliteErrorCode is Corrupt or NoDatabase)
        {
            damage = e;
        }
        store.Dispose();
        failed(damage);
        File.Move(path, path + ".damaged", overwrite: true);
        File.Delete(path + "-wal");
        return Open(folder, failed);
    }

    /// <summary>What newer services have written stays as it is.</summary>
    public void Claim(int version)
    {
        var written = Read("PRAGMA user_version", row => row.GetInt32(0))[0];
        if (written > version) throw new NewerFile(file.DataSource);
        if (written < version) Do($"PRAGMA user_version = {version}");
    }

    /// <summary>One line says it all to whoever started them: no stack.</summary>
    sealed class NewerFile(string path) : Exception($"{path} was written by a newer version of the services")
    {
        public override string ToString() => Message;
    }

    /// <summary>One after the other, each all or nothing.</summary>
    public async Task<T> Turn<T>(Func<T> work)
    {
        await turn.WaitAsync();
        try
        {
            using var all = file.BeginTransaction();
            var answer = work();
            all.Commit();
            told.ForEach(tell => tell());
            return answer;
        }
        finally
        {
            told.Clear();
            turn.Release();
        }
    }

    public Task Turn(Action work) => Turn(() =>
    {
        work();
        return true;
    });

    /// <summary>For what others hear of this turn: not before it is kept, and not at all if it fails.</summary>
    public void Then(Action tell) => told.Add(tell);

    /// <summary>How many rows it changed.</summary>
    public int Do(string text, params (string Name, object? Value)[] values)
    {
        using var command = Command(text, values);
        return command.ExecuteNonQuery();
    }

    public List<T> Read<T>(string text, Func<SqliteDataReader, T> row, params (string Name, object? Value)[] values)
    {
        using var command = Command(text, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read()) rows.Add(row(reader));
        return rows;
    }

    public bool Has(string text, params (string Name, object? Value)[] values) => Read(text, _ => true, values).Count > 0;

    SqliteCommand Command(string text, (string Name, object? Value)[] values)
    {
        var command = file.CreateCommand();
        command.CommandText = text;
        foreach (var (name, value) in values) command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }

    public void Dispose()
    {
        file.Dispose();
        turn.Dispose();
    }
}
