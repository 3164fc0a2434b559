using Microsoft.Data.Sqlite;

namespace Fennoway.Benchmarks;

/// <summary>The services, asked over their wire.</summary>
static class Leaderboards
{
    /// <summary>The first thousand of all and of one country, as the game asks for them.</summary>
    public static double Page()
    {
        using var services = new RunningServices();
        var player = services.AddPlayer();
        Fill(services, 100_000);
        return Timing.Milliseconds(() => player.Load("/lumeth/players/list", """{"country":"KR"}"""));
    }

    /// <summary>Everybody in some country, each tenth in a team.</summary>
    static void Fill(RunningServices services, int players)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(services.Folder, "services.db")}");
        file.Open();
        using var fill = file.CreateCommand();
        fill.CommandText = """
            BEGIN;
            CREATE TEMP TABLE n AS WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < $players) SELECT i FROM n;
            INSERT INTO account (id) SELECT 'p' || i FROM n;
            INSERT INTO player SELECT 'p' || i, 'Player ' || i, i * 7919 % 121, 0, substr('KRUSDEFRJP', i % 5 * 2 + 1, 2), i, '{}' FROM n;
            INSERT INTO common SELECT 'p' || i, '{"picture":3}', '{}', '{"title":"Champion"}' FROM n;
            INSERT INTO member SELECT 'club-' || (i % 20), 'p' || i, 'Member', 'Player ' || i, 1, 0, '{}', 0, 0 FROM n WHERE i % 10 = 0;
            COMMIT;
            PRAGMA wal_checkpoint;
            """;
        fill.Parameters.AddWithValue("$players", players);
        fill.ExecuteNonQuery();
    }
}
