using System.Text.Json.Serialization;

namespace KestromPlatform.Ostrel;

/// <summary>How a race stands, or how it ended.</summary>
public sealed class LeaderboardData
{
    /// <summary>By the device's clock.</summary>
    [JsonConverter(typeof(LocalTime))]
    public DateTime localEndTime;
    public bool isOver;
    /// <summary>In the order of their ranks.</summary>
    public List<OstrelItemData> itemDatas = [];
    public string? groupId;
    public int tier;
    public DateTime groupCreatedAt;

    public void SetEndTime(int remainingTime) => localEndTime = Clock.Now.AddSeconds(remainingTime);
}
