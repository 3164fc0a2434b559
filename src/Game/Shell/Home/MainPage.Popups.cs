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
        if (OstrelRaceManager.HaveEverSeenEnterPopup) return;
        var invitation = InviteToRaceAsync(OstrelRaceManager.Instance);
        invitation.Forget();
        // Who has pressed play already waits for it, but not for a service that takes its time.
        await Frame.Until(() => invitation.IsCompleted, 0.5f);
    }

    /// <summary>Who has gone on before the service answers is invited when they come back.</summary>
    async Task InviteToRaceAsync(OstrelRaceManager race)
    {
        if (!await race.NeedShowTutorial() || !IsCalm) return;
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
        await earlyPress.HearDuring(Frame.Delay(isFirst ? 1000 : 100));
    }
}
