using KestromPlatform.OstrelRace.Template;

namespace Popups;

// How a race ends.
public sealed partial class OstrelRaceProgressPopup
{
    async Task EndAsync(OstrelRaceData race, CancellationToken cancel)
    {
        var prize = OstrelRaceManager.GetPrize(race);
        if (prize is { } won && OstrelRaceManager.TryPay(race.LeaderboardData!, won.Rewards)) await WinAsync(won.Rank, won.Rewards, cancel);
        else if (prize != null || OstrelRaceManager.HasNoPrize(race)) await LeaveAsync(race);
        // The prize cannot be asked for now. The race stays as it is until it can.
        else Describe("Please check your\ninternet connection.");
    }

    async Task LeaveAsync(OstrelRaceData race)
    {
        // They have it already: the game was closed, or the line was dead, when the race was left for the first time.
        if (OstrelRaceDataHelper.GetMyReceivableReward(race, OstrelRaceHelper.User) != null)
        {
            var place = OstrelRaceManager.PlaceName(OstrelRaceDataHelper.GetMyItemData(race.LeaderboardData)!.Rank);
            descriptionTMP.Text = LocalizationHelper.Format("Well done! You finished {0}! Keep playing to join another race!", place);
        }
        else
        {
            Rest();
            Describe(!OstrelRaceManager.HasLevelsForRace ? "The race is over!"
                : OstrelRaceDataHelper.IsJoinAble(race.RankingDocument) ? "Cheer up! You will win the next race! Try again!"
                : "Cheer up! You will win the next race!");
        }
        await Race.ConfirmRace();
    }

    async Task WinAsync(int rank, IReadOnlyList<RewardInfo> rewards, CancellationToken cancel)
    {
        SimpleSound.Play(SoundName.rank_goal);
        Celebrate();
        Describe("Congratulations!\nGet amazing rewards waiting for you!");
        // They have it already: nobody need wait for the service.
        Race.ConfirmRace().Forget();
        using var quiet = new ScreenMultiLock();
        // Paper falls for a moment before the chest covers it.
        await Frame.Delay(1500, cancel);
        await ShowChestAsync(rank, rewards);
        PopupManager.CloseByName(GetName());
        await PopupManager.UntilStill();
        IHome.Current?.PlayRewardCoinItem(rewards[0].count);
    }

    /// <summary>The race does not shine through the chest's light, nor come back when that goes.</summary>
    async Task ShowChestAsync(int rank, IReadOnlyList<RewardInfo> rewards)
    {
        var chest = OstrelRaceRewardChestPopup.AskAsync(rank, rewards);
        await PopupManager.UntilStill();
        if (IsAlive) Node.Below<PopupPanel>()?.Node.Active = false;
        await chest;
    }
}
