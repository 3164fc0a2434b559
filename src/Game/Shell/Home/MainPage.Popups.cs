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
        if (OstrelRaceManager.IsAvailable && !OstrelRaceManager.HaveEverSeenEnterPopup) await OfferRaceAsync();
        if (HavingFunPopup.NeedShowPopup) await AskForFunAsync();
        if (!WinstreakManager.Instance.NeedShowOpenPopup) return;
        await WaitForPopupReady();
        PopupManager.Queue(nameof(WinstreakOpenPopup));
    }

    async Task OfferRaceAsync()
    {
        await WaitForPopupReady();
        OstrelRaceData race;
        using (new ScreenMultiLock())
        {
            race = await OstrelRaceHelper.GetOstrelRaceDataAsync(isForceUpdate: true);
            await Frame.Delay(200);
        }
        OstrelRaceEnterPopup.AskAsync(race, "open_popup").Forget();
    }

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
