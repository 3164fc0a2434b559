using KestromPlatform.Ostrel;

namespace Fennoway.Tests.Game;

public class RacePrizeTests
{
    /// <summary>Services that begin anew count their groups from 1 again.</summary>
    [Fact]
    public void Each_race_is_paid_once()
    {
        using var app = new PlayingApp();
        bool TryPay(int year) => OstrelRaceManager.TryPay(
            new LeaderboardData { groupId = "1", groupCreatedAt = new DateTime(year, 1, 1) }, OstrelRaceManager.RewardInfos[1]);
        Assert.Equal([true, false, true], new[] { 2025, 2025, 2026 }.Select(TryPay));
    }
}
