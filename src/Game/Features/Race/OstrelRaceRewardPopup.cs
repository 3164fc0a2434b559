using KestromPlatform.OstrelRace.Template;
using ToastMessageSystem;

namespace Popups;

/// <summary>What the service has given for a race: a chest that opens under the finger. The things in it jump out, as many as there are.</summary>
public sealed partial class OstrelRaceRewardPopup : PopupHandler
{
    /// <summary>Only for a race that has brought something.</summary>
    public static Task AskAsync(OstrelRaceData race)
    {
        if (OstrelRaceDataHelper.HasReward(race.ReceiveRewardResult?.rewardInfo)) return PopupManager.ShowAsync(nameof(OstrelRaceRewardPopup), race);
        Debugger.Error("OstrelRaceRewardPopup :: SetData : rewardInfo is empty");
        return Task.CompletedTask;
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        var race = (OstrelRaceData)param!;
        Show(OstrelRaceDataHelper.GetMyItemData(race.LeaderboardData)?.Rank ?? 0, [.. race.ReceiveRewardResult!.rewardInfo!]);
    }

    public override void OnDidEnter(object? param)
    {
        base.OnDidEnter(param);
        AnimateChestOn().Forget();
    }

    /// <summary>Once it is open, a press anywhere takes what was in it.</summary>
    void OnClickChestCurtain()
    {
        if (claimButton.Node.Active)
        {
            OnClickClaim();
            return;
        }
        clickableCurtain.IsInteractable = false;
        AnimateChestOpen().Forget();
    }

    void OnClickClaim()
    {
        ButtonFeedback.Play();
        claimButton.Node.Active = clickableCurtain.IsInteractable = false;
        ClaimAsync().Forget();
    }

    async Task ClaimAsync()
    {
        var isConfirmed = await OstrelRaceManager.Instance.ConfirmRace();
        Debugger.Verbose($"OstrelRaceRewardPopup :: OnClickClaim : Confirm result:{isConfirmed}");
        PopupManager.CloseByName(GetName());
        if (!isConfirmed) ToastMessage.Show(LocalizationHelper.GetString("You need an Internet\n connection to claim reward"));
    }
}
