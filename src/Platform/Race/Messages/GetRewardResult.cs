/*
 * Gives rewards as raw JSON, where ReceiveRewardResponse has plain counts.
 */
using System.Text.Json;

namespace KestromPlatform.Ostrel;

public sealed class GetRewardResult : Reply
{
    public Dictionary<string, JsonElement>? reward;
    public string[]? rankingIds;
}
