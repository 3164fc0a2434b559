using Popups;

namespace Pages;

// What the page offers by itself when it is entered, one popup after another.
public sealed partial class MainPage
{
    bool waitForFirstPopup;

    static bool IsAnythingOffered => HavingFunPopup.NeedShowPopup || WinstreakManager.Instance.NeedShowOpenPopup || IsRaceNew;

    /// <summary>As far as the service has told already.</summary>
    static bool IsRaceNew => !OstrelRaceManager.HaveEverSeenEnterPopup && OstrelRaceManager.IsAvailable
        && OstrelRaceManager.CanJoin(OstrelRaceManager.Instance.Data);

    async Task OfferPopupsAsync()
    {
        waitForFirstPopup = false;
        if (HavingFunPopup.NeedShowPopup) await AskForFunAsync();
        if (WinstreakManager.Instance.NeedShowOpenPopup)
        {
            await WaitForPopupReady();
            PopupManager.Queue(nameof(WinstreakOpenPopup));
        }
        if (!OstrelRaceManager.HaveEverSeenEnterPopup) await InviteToRaceAsync(OstrelRaceManager.Instance);
    }

    /// <summary>The last one, since the service may take its time. Who has gone on meanwhile is invited when they come back.</summary>
    async Task InviteToRaceAsync(OstrelRaceManager race)
    {
        if (!await race.NeedShowTutorial() || !IsCalm) return;
        await WaitForPopupReady();
        if (IsCalm) OstrelRaceEnterPopup.AskAsync(race.Data!, "open_popup").Forget();
    }

    bool IsCalm => PageManager.CurrentPage == this && !PageManager.IsChanging && PopupManager.CurrentPopup == null;

    async Task AskForFunAsync()
    {
        await WaitForPopupReady();
        if (await HavingFunPopup.AskAsync() is { } isFun) (isFun ? RateUsPopup.AskAsync() : SendUsFeedbackPopup.AskAsync()).Forget();
    }

    /// <summary>The player has a moment to look around before the first one; the others follow at once.</summary>
    async Task WaitForPopupReady()
    {
        using var quiet = new ScreenMultiLock();
        var isFirst = !waitForFirstPopup;
        waitForFirstPopup = true;
        await Frame.Delay(isFirst ? 1000 : 100);
    }
}
