using KestromPlatform.AnalyticsBase;
using KestromPlatform.Base;
using KestromPlatform.Store;

namespace KestromModule.CommonLog;

/// <summary>Times one offer, from the moment it is shown over what the player chose to what came of it, and tells all of it in one event.</summary>
public sealed class ChanceInfoLogger : IApplicationEventListener
{
    const string Success = "success";

    readonly How how;
    readonly bool isRepeat;
    readonly RealWatch chanceTime = new();
    /// <summary>Each choice goes on counting until the offer ends.</summary>
    readonly Dictionary<Classification, RealWatch> holdingTimes = [];
    string detailLocation = "";
    bool isDone;

    /// <param name="isRepeat">The same place has had an offer before, so that it counts only if the player chooses something.</param>
    public ChanceInfoLogger(string where, How how, bool isRepeat)
    {
        (this.where, this.how, this.isRepeat) = (where, how, isRepeat);
        ApplicationEventHelper.AddListener(this);
    }

    public string where { get; }
    public int callbackOrder => 0;
    public Classification CurrentState { get; private set; } = Classification.CHANCE;
    public string CustomContent { get; set; } = "";

    /// <summary>It was not seen since it was opened, or since the player last turned away from it.</summary>
    public void ShowAgain()
    {
        if (CurrentState == Classification.CHANCE) chanceTime.Restart();
    }

    /// <summary>What the player chose; the last choice counts.</summary>
    public void ChanceClassfication(Classification classification, string detailLocation)
    {
        if (isDone) return;
        (CurrentState, this.detailLocation) = (classification, detailLocation);
        chanceTime.Stop();
        holdingTimes.TryAdd(classification, new RealWatch());
    }

    public void EndProcessWith(PurchaseOutput output) => EndProcessWith(output.ok ? Success : output.reason.ToString());

    public void EndProcessWith(string endResult)
    {
        if (isDone) return;
        isDone = true;
        ApplicationEventHelper.RemoveListener(this);
        if (CurrentState != Classification.CHANCE || !isRepeat) Send(endResult);
    }

    public void OnFocusChanged(bool focused) { }
    public void OnQuitting() { }

    /// <summary>Nobody looks at an offer while the game is away.</summary>
    public void OnPauseChanged(bool paused)
    {
        if (CurrentState != Classification.CHANCE) return;
        if (paused) chanceTime.Stop();
        else chanceTime.Start();
    }

    void Send(string endResult)
    {
        var isChosen = CurrentState != Classification.CHANCE;
        // An ad between two pages is no offer: it comes by itself, and nowhere in particular.
        string[] offer = CurrentState == Classification.INTERSTITIAL ? ["", "", "", ""] : [NameOf(how), where, detailLocation, chanceTime.Seconds()];
        AnalyticsHelper.LogEvent("Chanceinfo",
        [
            NameOf(CurrentState),
            isChosen && endResult == Success ? Success : "fail",
            .. offer,
            CurrentState is Classification.IAP or Classification.INTERSTITIAL ? endResult : "",
            isChosen ? holdingTimes[CurrentState].Seconds() : "",
            TobrinStage.StageName,
            CustomContent,
        ]);
    }

    static string NameOf(Enum value) => value.ToString().ToLowerInvariant();
}
