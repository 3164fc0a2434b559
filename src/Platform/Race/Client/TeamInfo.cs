using System.Text.Json;

namespace KestromPlatform.Ostrel;

/// The team of a racer.
public sealed class TeamInfo(Dictionary<string, JsonElement> dict)
{
    public readonly string teamId = dict.GetValueOrDefault("teamId").ToString();
    public readonly string teamName = dict.GetValueOrDefault("teamName").ToString();
    public int teamBadge => -1;
}
