using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>What was said in each team, and the hearts that wait for their owners.</summary>
sealed class ChatBook(Wire wire, Store store)
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS chat (id TEXT PRIMARY KEY, team TEXT NOT NULL REFERENCES team ON DELETE CASCADE,
            type TEXT NOT NULL, subType TEXT NOT NULL, account TEXT NOT NULL, name TEXT NOT NULL, message TEXT NOT NULL,
            at INTEGER NOT NULL, givers TEXT NOT NULL DEFAULT '[]');
        CREATE INDEX IF NOT EXISTS chatByTeam ON chat (team);
        CREATE TABLE IF NOT EXISTS heart (id TEXT PRIMARY KEY, asker TEXT NOT NULL REFERENCES account, giver TEXT NOT NULL, name TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS heartByAsker ON heart (asker);
        """;

    const int MostKept = 200;
    /// <summary>The game takes a request away once it has so many.</summary>
    const int MostHearts = 5;

    /// <param name="Extra">Who has given a heart to it, as a text that holds JSON.</param>
    public record Log([property: JsonPropertyName("_id")] string Id, string TeamId, string Type, string SubType, string UserId, string UserName,
        string Context, string Extra, string CreatedAt)
    {
        public string[] Senders => [];
        public string UpdatedAt => CreatedAt;
    }
    public record Heart([property: JsonPropertyName("_id")] string Id, string UserId, string SenderName);

    /// <summary>The oldest first.</summary>
    public List<Log> Of(string team) => store.Read("""
        SELECT id, team, type, subType, account, name, message, iif(givers = '[]', '', json_object('sender', json(givers))), at FROM chat
        WHERE team = $team ORDER BY rowid
        """, row => new Log(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetString(4), row.GetString(5),
            row.GetString(6), row.GetString(7), Wire.Iso(row.GetInt64(8))), ("$team", team));

    public Log Add(string team, string type, string subType, string player, string name, string message)
    {
        var log = new Log($"{Guid.NewGuid()}", team, type, subType, player, name, message, "", Wire.Iso(wire.Moment));
        store.Do("""
            INSERT INTO chat (id, team, type, subType, account, name, message, at)
            VALUES ($id, $team, $type, $subType, $player, $name, $message, $now);
            DELETE FROM chat WHERE id IN (SELECT id FROM chat WHERE team = $team ORDER BY rowid DESC LIMIT -1 OFFSET $most);
            """, ("$id", log.Id), ("$team", team), ("$type", type), ("$subType", subType), ("$player", player), ("$name", name),
            ("$message", message), ("$now", wire.Moment), ("$most", MostKept));
        return log;
    }

    public string? WriterOf(string chat, string team) => store.Read("SELECT account FROM chat WHERE id = $id AND team = $team",
        row => row.GetString(0), ("$id", chat), ("$team", team)).FirstOrDefault();

    public void Delete(string chat) => store.Do("DELETE FROM chat WHERE id = $id", ("$id", chat));

    /// <summary>Once to each request; false when there is none, or it has theirs already.</summary>
    public bool Give(string team, string asker, string giver)
    {
        var given = store.Read("""
            UPDATE chat SET givers = json_insert(givers, '$[#]', $giver)
            WHERE id = (SELECT id FROM chat WHERE team = $team AND account = $asker AND type = 'h' ORDER BY rowid DESC LIMIT 1)
                AND NOT EXISTS (SELECT 1 FROM json_each(givers) WHERE value = $giver)
            RETURNING id, json_array_length(givers)
            """, row => (Chat: row.GetString(0), Hearts: row.GetInt32(1)), ("$team", team), ("$asker", asker), ("$giver", giver));
        if (given is [(var chat, >= MostHearts)]) Delete(chat);
        return given.Count > 0;
    }

    public void Keep(string asker, string giver, string name) => store.Do("INSERT INTO heart VALUES ($id, $asker, $giver, $name)",
        ("$id", $"{Guid.NewGuid()}"), ("$asker", asker), ("$giver", giver), ("$name", name));

    public List<Heart> HeartsFor(string player) => store.Read("SELECT id, giver, name FROM heart WHERE asker = $player ORDER BY rowid",
        row => new Heart(row.GetString(0), row.GetString(1), row.GetString(2)), ("$player", player));

    public void Received(string player) => store.Do("DELETE FROM heart WHERE asker = $player", ("$player", player));
}
