/*
 * Keeps one save per account: a row in saved with a stamp and a device, and the items in
 * savedItem. A device calls Load with the stamp it knows and learns whether its copy is current.
 * Replace swaps all items and takes the save over from whichever device had it; Update merges
 * items and is refused while another device is on record. Both end in Keep, which sets a new
 * stamp, writes the items and checks their size.
 */
using System.Globalization;

namespace Fennoway.Services;

/// <summary>The player's saved things, as texts that only the game understands.</summary>
sealed class CloudSave(Wire wire, Store store)
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS saved (account TEXT PRIMARY KEY REFERENCES account, stamp INTEGER NOT NULL, device TEXT NOT NULL);
        CREATE TABLE IF NOT EXISTS savedItem (account TEXT NOT NULL REFERENCES saved ON DELETE CASCADE,
            key TEXT NOT NULL, value TEXT NOT NULL, PRIMARY KEY (account, key));
        """;

    const string Invalid = "Invalid input";

    public record SaveState { public string DeviceId { get; set; } = ""; public string LastUpdatedAt { get; set; } = ""; }
    public record Loaded(bool IsEqual, string LastUpdatedAt, Dictionary<string, string> ServerData) : Answer;
    public record Stored(string LastUpdatedAt) : Answer;

    public void Map()
    {
        wire.Known<SaveState>("/syndril/LoadDataIfNotEqual", Load, Invalid);
        wire.Known<SaveState>("/syndril/UpdateDeviceId", UpdateDevice, Invalid);
        wire.KnownForm("/syndril/ReplaceDataIfNotEqual", Replace, Invalid);
        wire.KnownForm("/syndril/UpdateData", Update, Invalid);
    }

    Answer Load(string player, SaveState state)
    {
        if (StampOf(player) is not { } stamp) return new Answer("firstSync");
        var isEqual = stamp == state.LastUpdatedAt;
        // Whoever holds the current state becomes the device on record, so that its next Update
        // passes and that of the device before is refused.
        if (isEqual) UpdateDevice(player, state);
        // With the data even then: whoever has to choose between two accounts wants to see both.
        return new Loaded(isEqual, stamp, ItemsOf(player));
    }

    Answer UpdateDevice(string player, SaveState state)
    {
        store.Do("UPDATE saved SET device = $device WHERE account = $player", ("$player", player), ("$device", state.DeviceId));
        return new Answer();
    }

    Answer Replace(string player, Dictionary<string, string> form)
    {
        // From the form key clientData[a@3] the range 11..^1 leaves a@3 as the item's key.
        var data = Entries(form, "clientData");
        // Both must match: an equal stamp says nothing of items changed on the device since. A
        // form without lastUpdatedAt gives null, which equals no stamp, so the data is replaced.
        if (StampOf(player) is { } stamp && stamp == form.GetValueOrDefault("lastUpdatedAt") && IsSame(data, ItemsOf(player)))
            return new Answer("No Need for Data Sync");
        // Keep only adds and overwrites; without this, keys that the new data lacks would stay.
        store.Do("DELETE FROM savedItem WHERE account = $player", ("$player", player));
        return Keep(player, form, data);
    }

    Answer Update(string player, Dictionary<string, string> form)
    {
        // Another device has taken over since: what this one holds is old.
        var isAnothers = store.Has("SELECT 1 FROM saved WHERE account = $player AND device <> $device",
            ("$player", player), ("$device", form.GetValueOrDefault("deviceId", "")));
        Refusal.Unless(!isAnothers, "Unauthorized device");
        return Keep(player, form, Entries(form, "maps"));
    }

    /// <summary>
    /// The row in saved comes first, as savedItem refers to it. With a stored stamp of 1000 and a
    /// clock set back to 900, max(1001, 900) gives 1001; at 5000 it gives 5000.
    /// </summary>
    Stored Keep(string player, Dictionary<string, string> form, Dictionary<string, string> data)
    {
        // The stamp grows, whatever happens to the clock.
        var stamp = store.Read("""
            INSERT INTO saved VALUES ($player, $now, $device)
            ON CONFLICT DO UPDATE SET stamp = max(stamp + 1, excluded.stamp), device = excluded.device RETURNING stamp
            """, row => Text(row.GetInt64(0)), ("$player", player), ("$now", wire.Moment), ("$device", form.GetValueOrDefault("deviceId", "")))[0];
        foreach (var (key, value) in data)
            store.Do("INSERT OR REPLACE INTO savedItem VALUES ($player, $key, $value)", ("$player", player), ("$key", key), ("$value", value));
        // Not more than can be replaced at once. All that is kept of them goes over the wire when they log in, while the others wait.
        var bytes = store.Read("SELECT total(octet_length(key) + octet_length(value)) FROM savedItem WHERE account = $player",
            row => row.GetDouble(0), ("$player", player))[0];
        // Measured after the writes, since items kept from before an Update count too. Without
        // rows total gives 0.0, where sum would give null.
        Refusal.Unless(bytes <= Wire.MostBytes, Invalid);
        return new Stored(stamp);
    }

    string? StampOf(string player) =>
        store.Read("SELECT stamp FROM saved WHERE account = $player", row => Text(row.GetInt64(0)), ("$player", player)).FirstOrDefault();

    Dictionary<string, string> ItemsOf(string player) => new(store.Read("SELECT key, value FROM savedItem WHERE account = $player",
        row => KeyValuePair.Create(row.GetString(0), row.GetString(1)), ("$player", player)));

    /// <summary>Of a map in a form: clientData[a@3]=…</summary>
    static Dictionary<string, string> Entries(Dictionary<string, string> form, string map) => new(
        from pair in form
        where pair.Key.StartsWith(map + "[", StringComparison.Ordinal) && pair.Key.EndsWith(']')
        select KeyValuePair.Create(pair.Key[(map.Length + 1)..^1], pair.Value));

    /// <summary>
    /// Keys are unique, so equal counts and each item of one found in the other mean the same
    /// content. A missing key gives null, which equals no text.
    /// </summary>
    static bool IsSame(Dictionary<string, string> one, Dictionary<string, string> other) =>
        one.Count == other.Count && one.All(item => other.GetValueOrDefault(item.Key) == item.Value);

    static string Text(long stamp) => stamp.ToString(CultureInfo.InvariantCulture);
}
