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
        if (!OstrelRaceManager.HaveEverSeenEnterPopup) await InviteToRaceAsync(OstrelRaceManager.Instance);
    }

    /// <summary>Who has gone on before the service answers is invited when they come back.</summary>
    async Task InviteToRaceAsync(OstrelRaceManager race)
    {
        var canJoin = race.NeedShowTutorial();
        // The invitation comes before what was pressed, but nobody waits long for a service that takes its time.
        using (new ScreenMultiLock()) await Frame.Until(() => canJoin.IsCompleted, 0.5f);
        if (!await canJoin || !IsCalm) return;
        await WaitForPopupReady();
        if (IsCalm) OstrelRaceEnterPopup.AskAsync(race.Data!, "open_popup").Forget();
    }

    /// <summary>Nothing lies over the page, be it a popup, a film or a question of the device.</summary>
    bool IsCalm => !ScreenLock.IsLock && !ScreenMultiLock.IsLock && EscapeButtonHandler.Instance.Listeners is [.., var top] && top == this;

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
