/*
 * Stores three maps per player, of whole numbers, floats and strings, each as a JSON text in one
 * row of common. Update merges what is sent into that row, Replace deletes the row first and then
 * does the same, and both answer with what Read finds afterwards.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>A few numbers and texts of each player that others may see, too.</summary>
sealed class KeyValues(Wire wire, Store store)
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS common (account TEXT PRIMARY KEY REFERENCES account,
            ints TEXT NOT NULL, floats TEXT NOT NULL, strings TEXT NOT NULL) WITHOUT ROWID;
        """;

    /// <summary>Others get them with each list that they are in.</summary>
    const int MostLetters = 16_000;

    public record Values
    {
        public Dictionary<string, int>? IntDataMap { get; set; }
        public Dictionary<string, float>? FloatDataMap { get; set; }
        public Dictionary<string, string>? StringDataMap { get; set; }
    }

    /// <summary>
    /// The three maps are JSON texts just as the table holds them; they are not parsed on the way
    /// out.
    /// </summary>
    public record Common(string UserId, [property: JsonConverter(typeof(Raw))] string IntDataMap,
        [property: JsonConverter(typeof(Raw))] string FloatDataMap, [property: JsonConverter(typeof(Raw))] string StringDataMap);
    public record AllValues(Common Common) : Answer;

    public void Map()
    {
        // Creating stores nothing: Read answers with empty maps as long as there is no row.
        wire.Known<Nothing>("/commondb/Create", Read);
        wire.Known<Nothing>("/commondb/Read", Read);
        wire.Known<Values>("/commondb/Update", Update);
        wire.Known<Values>("/commondb/Replace", Replace);
    }

    Answer Read(string player, Nothing _) => new AllValues(store.Read("SELECT ints, floats, strings FROM common WHERE account = $player",
        row => new Common(player, row.GetString(0), row.GetString(1), row.GetString(2)), ("$player", player)).FirstOrDefault()
            ?? new Common(player, "{}", "{}", "{}"));

    Answer Replace(string player, Values values)
    {
        store.Do("DELETE FROM common WHERE account = $player", ("$player", player));
        return Update(player, values);
    }

    Answer Update(string player, Values values)
    {
        // A number too great for a float, such as 1e39, is read as infinity, which JSON cannot
        // hold. A missing map passes.
        Refusal.Unless(values.FloatDataMap?.Values.All(float.IsFinite) ?? true, "invalid input");
        // json_patch overwrites equal keys and keeps the rest: {"a":1,"b":2} with {"b":3} becomes
        // {"a":1,"b":3}. A missing map is sent as {} and changes nothing.
        store.Do("""
            INSERT INTO common VALUES ($player, $ints, $floats, $strings)
            ON CONFLICT DO UPDATE SET ints = json_patch(ints, excluded.ints),
                floats = json_patch(floats, excluded.floats), strings = json_patch(strings, excluded.strings)
            """, ("$player", player), ("$ints", JsonSerializer.Serialize(values.IntDataMap ?? [], Json.Default.DictionaryStringInt32)),
            ("$floats", JsonSerializer.Serialize(values.FloatDataMap ?? [], Json.Default.DictionaryStringSingle)),
            ("$strings", JsonSerializer.Serialize(values.StringDataMap ?? [], Json.Default.DictionaryStringString)));
        // Checked after the merge, because many small updates add up. The limit is for the three
        // texts together.
        var isSmall = store.Has("SELECT 1 FROM common WHERE account = $player AND length(ints) + length(floats) + length(strings) <= $most",
            ("$player", player), ("$most", MostLetters));
        Refusal.Unless(isSmall, "invalid input");
        return Read(player, new());
    }
}
