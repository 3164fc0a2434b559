/*
 * Keeps standings by key in memory in front of SettingsStore: Get loads a key once, Set writes
 * through at once. The racers are built by the game, so loading reads the plain records Stored and
 * Racer first and then has the key's IOstrelUser create the items.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using KestromPlatform.KelvarConfig;
using Environment = KestromPlatform.KelvarConfig.Environment;
using JsonConverter = KestromPlatform.KelvarConfig.JsonConverter;

namespace KestromPlatform.Ostrel;

/// <summary>Keeps on the device how races stood, each under the key of its kind. Nothing uses it yet.</summary>
public sealed class LeaderboardPrefs(Environment environment)
{
    readonly Dictionary<string, LeaderboardData?> leaderboardDatas = [];

    /// <summary>
    /// The environment is part of the key, so standings of one environment don't show up in
    /// another.
    /// </summary>
    string CreateSaveKey(string key) => $"LeaderboardDataStorage_{EnvironmentsString.From(environment)}_{key}";

    public LeaderboardData? Get(string key)
    {
        // A null is remembered too, so a key that could not be loaded is not tried again until
        // Set. The kind must therefore be registered with SetOstrelUser before the first Get.
        if (!leaderboardDatas.TryGetValue(key, out var data)) leaderboardDatas[key] = data = Load(key);
        return data;
    }

    public void Set(string key, LeaderboardData leaderboardData)
    {
        // Compares references: an object changed in place and passed again is not written, a new
        // one with equal contents is.
        if (leaderboardDatas.GetValueOrDefault(key) == leaderboardData) return;
        leaderboardDatas[key] = leaderboardData;
        SettingsStore.SetString(CreateSaveKey(key), JsonConverter.Serialize(leaderboardData));
        SettingsStore.Save();
    }

    LeaderboardData? Load(string key) => OstrelHelper.GetOstrelUser(key) is { } user
        ? SettingsStore.Read(CreateSaveKey(key), JsonConverter.Deserialize<Stored>)?.Restore(user) : null;

    /// <summary>Only the game knows what its racers are made of.</summary>
    sealed record Stored(
        [property: JsonConverter(typeof(LocalTime))] DateTime localEndTime, bool isOver, List<Racer>? itemDatas, string? groupId, int tier, DateTime groupCreatedAt)
    {
        public LeaderboardData Restore(IOstrelUser user) => new()
        {
            localEndTime = localEndTime, isOver = isOver, groupId = groupId, tier = tier, groupCreatedAt = groupCreatedAt,
            itemDatas = [.. (itemDatas ?? []).Select(racer => racer.Restore(user))],
        };
    }

    sealed record Racer(string? UserId, string? Name, int Score, int Rank, Dictionary<string, JsonElement>? MetaData)
    {
        public OstrelItemData Restore(IOstrelUser user) =>
            user.CreateOstrelItemData(Name ?? "", new LeaderboardValue { userId = UserId, score = Score, metaData = MetaData }, Rank);
    }
}
