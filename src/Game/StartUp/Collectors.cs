using KestromModule.CommonLog;
using KestromModule.ConfigurationSystem;
using KestromModule.SceneBase;
using KestromPlatform.AnalyticsAppsflyer;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.AnalyticsFirebase;
using KestromPlatform.AnalyticsVanth;

namespace Fennoway.Game;

/// <summary>Who hears what happens in the game. Without the address of the maker's log service nobody does, and nothing is counted or kept.</summary>
static class Collectors
{
    /// <summary>Before all other modules: what they report while they start is heard, too.</summary>
    public static void Register()
    {
        var url = ServicesAddress.Of(Configuration.Get("VanthLogUrl", ""));
        if (url == "") return;
        Module.AddModuleContext(new AppsFlyerManager());
        AppsFlyerManager.OnAfterInitialize += Attribution.StartIncome;
        AnalyticsHelper.AddSender(new AnalyticsAppsflyerSender());
        AnalyticsHelper.AddSender(new AnalyticsFirebaseSender());
        AnalyticsHelper.AddSender(new AnalyticsVanthSender(url));
        BootTimeLogger.RegisterEvent(entered => GameSceneEvent.OnDidEnter += entered);
        AddCounters();
    }

    static void AddCounters()
    {
        ActionEventBase[] counters =
        [
            new ClearLevelCV30Event(), new ContinueCV30Event(), new GainCoinPriceCV30Event(), new InterstitialCV30Event(), new PlayTimeCV30Event(),
            new PurchaseCV30Event(), new SessionCV30Event(), new UseCoinPriceCV30Event(), new VideoCV30Event(),
            new FirstDayPlayTimeEvent(), new ClearLevelEvent(), new ContinueEvent(), new GainCoinPriceEvent(), new InterstitialEvent(),
            new PlayTimeEvent(), new PurchaseEvent(), new SessionEvent(), new UseCoinPriceEvent(), new VideoEvent(),
        ];
        foreach (var counter in counters) ActionEventManager.SetActionEvent(counter);
        ActionEventManager.SetActionEventConfigHelper(new FirebaseActionEventConfigHelper());
        ActionEventManager.BeforeSceneLoad();
    }
}
