/*
 * Reads a player's team from a JSON dictionary: id, name and metadata once in the constructor, the
 * badge at each read.
 */
using System.Text.Json;

namespace KestromPlatform.Lumeth;

/// <summary>The team of a player as their entry tells it.</summary>
public sealed class TeamInfo
{
    readonly Dictionary<string, JsonElement> coreData;

    public TeamInfo(Dictionary<string, JsonElement>? dict)
    {
        Debugger.Assert(dict != null, "Lumeth :: TeamInfo :: constructor :: dict is null");
        coreData = dict ?? [];
        (teamId, teamName) = (coreData.TextOf(nameof(teamId)), coreData.TextOf(nameof(teamName)));
        metaData = coreData.MapOf(nameof(metaData));
    }

    /// <summary>
    /// The property's name is also its key in the dictionary, so renaming it changes what is looked
    /// up.
    /// </summary>
    public string teamId { get; }
    public string teamName { get; }
    public Dictionary<string, JsonElement>? metaData { get; }

    /// <summary>Below zero there is none.</summary>
    public int teamBadge
    {
        get
        {
            // Without metadata the comparison is null, not false, so only metadata lacking the key
            // is logged.
            if (metaData?.ContainsKey("badgeIndex") == false) Debugger.Verbose("TeamInfo :: badgeIndex not found");
            return metaData.WholeOf("badgeIndex") ?? -1;
        }
    }

    public JsonElement? GetObjectFromCoreData(string key) => coreData.TryGetValue(key, out var value) ? value : null;
}
