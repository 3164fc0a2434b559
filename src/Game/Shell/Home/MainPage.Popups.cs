using KestromModule.Core;
using KestromModule.Ombrel;
using KestromPlatform.OstrelRace.Template;
using Popups;

namespace Pages;

// What the page offers by itself when it is entered, one popup after another.
public sealed partial class MainPage
{
    bool waitForFirstPopup;

    async Task OfferPopupsAsync()
    {
        waitForFirstPopup = false;
        if (HavingFunPopup.NeedShowPopup) await AskForFunAsync();
        if (WinstreakManager.Instance.NeedShowOpenPopup)
        {
            await WaitForPopupReady();
            PopupManager.Queue(nameof(WinstreakOpenPopup));
        }
        if (OstrelRaceManager.IsAvailable && !OstrelRaceManager.HaveEverSeenEnterPopup) await InviteToRaceAsync();
    }

    /// The last one, since the service may take its time. Who has gone on meanwhile is invited when he comes back.
    async Task InviteToRaceAsync()
    {
        var race = await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true);
        if (!OstrelRaceDataHelper.IsJoinAble(race.RankingDocument) || !IsCalm) return;
        await WaitForPopupReady();
        if (IsCalm) OstrelRaceEnterPopup.AskAsync(race, "open_popup").Forget();
    }

    bool IsCalm => PageManager.CurrentPage == this && !PageManager.IsChanging && PopupManager.CurrentPopup == null;

    async Task AskForFunAsync()
    {
        await WaitForPopupReady();
        if (await HavingFunPopup.AskAsync() is { } isFun) (isFun ? RateUsPopup.AskAsync() : SendUsFeedbackPopup.AskAsync()).Forget();
    }

    /// The player has a moment to look around before the first one; the others follow at once.
    async Task WaitForPopupReady()
    {
        using var quiet = new ScreenMultiLock();
        var isFirst = !waitForFirstPopup;
        waitForFirstPopup = true;
        await Frame.Delay(isFirst ? 1000 : 100);
    }
}
