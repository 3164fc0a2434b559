using System.Text.Json.Serialization;

namespace KestromPlatform.Ostrel;

/// How a race stands, or how it ended.
public sealed class LeaderboardData
{
    /// By the device's clock.
    [JsonConverter(typeof(LocalTime))]
    public DateTime localEndTime;
    public bool isOver;
    /// In the order of their ranks.
    public List<OstrelItemData> itemDatas = [];
    public string? groupId;
    public int tier;
    public DateTime groupCreatedAt;

    public void SetEndTime(int remainingTime) => localEndTime = Clock.Now.AddSeconds(remainingTime);
}
