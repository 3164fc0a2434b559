using System.Collections;
using KestromModule.ResourceCacheSystem;
using KestromPlatform.FacebookSDK;
using KestromPlatform.Store;
using Pexmora.Promotion;
using Tessaro;
using Utility;
using Utility.Optimization;

namespace Fennoway.Game;

/// <summary>Starts the game's services, one after another.</summary>
public sealed class Director : SingletonComponent<Director>
{
    const float TwelveHours = 12 * 60 * 60;

    /// <summary>The main scene may begin.</summary>
    public static bool IsDirectorInitialized { get => PlayerServices.HaveStarted; set => PlayerServices.HaveStarted = value; }
    public static bool IsNetworkOK => Device.Info.Reach != Reach.None;

    public async Task Initialize()
    {
        Frame.Rate = 60;
        if (!Define.IsTesting) Log.Least = LogKind.Error;
        await PlatformInitialize();
        Owned.itemChangedCallback += OnItemChanged;
        ControlCenter.OnGiftTaken += () => IHome.Current?.CoinStatus.GetCoin();
        Record.Wallet.CheckAndGetFirstItem();
        StoreData.Initialize();
        await StoreSystem.StartDeliveriesAsync();
        InitializeFacebook();
        AlarmManager.Instance.RegisterAlarms();
        OstrelRaceManager.Instance.Initialize().Forget();
        LevelLoader.Initialize();
        VibrationHelper.Initialize();
        QualitySettingHelper.Initialize();
        await ResourcesCacheHelper.InitializeAsync();
        RunAdManager();
        ConnectionStepLogHelper.SendNotificationAgreeStart();
        Platform.ShowPushPermission();
        StartRoutine(CheckDayEverySecond());
        IsDirectorInitialized = true;
    }

    public static Task PlatformInitialize(Action<float>? progressHandler = null) => Platform.InitAsync(new Progress(progressHandler));

    sealed class Progress(Action<float>? handler) : IProgress<float>
    {
        public void Report(float value) => handler?.Invoke(value);
    }

    static void InitializeFacebook()
    {
        try
        {
            FacebookInitializer.Initialize();
        }
        catch (Exception e)
        {
            Log.Error($"Fail to Facebook Initialized: {e}");
        }
    }

    static void RunAdManager()
    {
        try
        {
            if (StoreData.IsAdsFree || Define.IsEditorBuild)
            {
                AdManager.Instance?.Stop();
                return;
            }
            AdManager.Instance?.Run();
            // The first film comes after the usual pause, too.
            AdManager.Instance?.LastDisplayTime = Clock.RealSeconds;
            if (PlatformContext.Instance?.isFirstRun == true) AdManager.Instance?.SkipInterstitial(TwelveHours);
        }
        catch (Exception e)
        {
            Debugger.Assert(false, $"Fail to Initialize AdManager: {e.GetType().Name} / {e.Message}");
        }
    }

    /// <summary>Whoever buys themselves free of ads sees none from that moment on.</summary>
    void OnItemChanged(InventoryItem item, int count)
    {
        if (item.id != StoreData.AdsFree || count <= 0) return;
        Debugger.Verbose($"Director.OnItemChanged :: itemId : {item.id}, count : {count}");
        if (AdManager.Instance is not { Running: true } ads) return;
        Debugger.Verbose("Director.OnItemChanged :: AdManager.Stop");
        ads.Stop();
    }

    IEnumerator CheckDayEverySecond()
    {
        yield return null;
        while (true)
        {
            InvokeDayCheck();
            yield return Frame.Delay(1000);
        }
    }

    /// <summary>Whoever fails to take in the new day must not keep the next one from the others.</summary>
    static void InvokeDayCheck()
    {
        try
        {
            DayCheckHelper.Check();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}
