using KestromModule.HotKeyView;
using KestromModule.PexoConsent;
using KestromModule.ResourceCacheSystem;
using KestromModule.StoreUpdateBase;
using KestromModule.StoreUpdateGoogleStore;
using KestromModule.StoreUpdateKestromServer;
using KestromModule.TextFontCacheSystem;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Base;
using KestromPlatform.CommonDB;
using KestromPlatform.Core;
using KestromPlatform.Corvin;
using KestromPlatform.FacebookSDK;
using KestromPlatform.HelpHelpshift;
using KestromPlatform.Lumeth;
using KestromPlatform.Ostrel;
using KestromPlatform.Promotion;
using KestromPlatform.PromotionMax.AudienceNetwork;
using KestromPlatform.Store;
using KestromPlatform.Syndril;
using KestromPlatform.Thessil;
using KestromPlatform.Ump;
using Pexmora.Native;
using Pexmora.Promotion;
using Popups;

namespace KestromModule.Spindra.Generated;

/// <summary>Who does what at the five moments of the start. This is where the parts of the game meet: each line makes one thing and hands
/// it to who needs it. The order inside a moment counts.</summary>
public static class RuntimeGeneratedInitializer
{
    /// <summary>First of all.</summary>
    public static void SubsystemRegistration()
    {
        AndroidPlugin.Register();
        AdsGuardPlugin.Register();
        GoogleSignInPlugin.Register();
        var windows = Run.Get<DeviceWindows>();
        windows.Alert = AlertPanel.Show;
        windows.StorePage = StorePagePanel.Show;
        TestStore.AskToPay = StorePanel.AskAsync;
        windows.AskForConsent = ConsentFormPanel.AskAsync;
        AdManager.LockScreen = message => new ScreenLock(message);
        (AdKit.House.Film, AdKit.House.Banner) = (HouseFilm.ShowAsync, HouseBanner.Show);
        SupportDesk.Shared.Connect(SupportPanel.ShowQuestions, SupportPanel.ShowConversation);
        AppProfile.Current = new GameProfile();
        OutsideLogin.Ask = company => Define.IsTesting ? LoginPanel.AskAsync(company) : Task.FromResult<string?>(null);
        SyndrilHelper.LockScreen = () => ScreenLock.IsLock ? null : new ScreenLock(enableCurtain: true);
        KestromPlatform.Diagnostics.Debugger.DebuggerInitializer = new DebuggerInitializer();
        // Else the store brings back what went with the account.
        ThessilHelper.OnCleanDevice += () => TestStore.Forget(StoreData.AdsFree);
        ThessilHelper.CheckAccountDeletion();
    }

    /// <summary>All code is there, nothing is shown yet.</summary>
    public static void AfterAssembliesLoaded()
    {
        SettingPopup.CheckAccountDeletion();
        UmpHelper.SetUmpConsent(new MaxUmpConsent());
        MaxUmpConsent.Load();
        PrepareAccount();
        LoadingPage.SetThessilCallback();
        CorvinConfig.AfterAssembliesLoaded();
        OstrelConfig.AfterAssembliesLoaded();
        OstrelHelper.SetThessilCallback();
        OstrelHelper.SetOstrelUser(new OstrelRaceUser());
        LumethConfig.AfterAssembliesLoaded();
        LumethHelper.SetThessilCallback();
        LumethHelper.SetExternalFunctionsDelegate(new KestromPlatform.Lumeth.Template.ExternalFunctionsDelegate());
        KestromPlatform.Lumeth.Template.ExternalFunctionsDelegate.Init();
    }

    static void PrepareAccount()
    {
        ThessilConfig.AfterAssembliesLoaded();
        SyndrilConfig.AfterAssembliesLoaded();
        CommonDBConfig.AfterAssembliesLoaded();
        ThessilHelper.BindEvents();
        SyndrilHelper.Init();
        CommonDBHelper.BindEvents();
        ThessilHelper.SetDuplicateLoginResolver(new DuplicateLoginResolver());
        ThessilHelper.AddLoginBridge(new FacebookLoginBridge());
        ThessilHelper.AddLoginBridge(new GoogleLoginBridge());
    }

    public static void BeforeSplashScreen()
    {
        KestromPlatform.Diagnostics.Debugger.OnRuntimeMethodLoad();
    }

    /// <summary>No node is alive yet.</summary>
    public static void BeforeSceneLoad()
    {
        Templates.Register();
        Scenes.Register();
        Scenes.BuildKept();
        FontAssetCacheHelper.InitializeOnLoad();
        ResourcesCacheHelper.InitializeAsync().Forget();
        LocalizationHelper.Initialize();
        ApplicationEventHelper.Initialize();
        AnalyticsHelper.BindEvents();
        FirebaseInitializer.BindEvents();
        CrashlyticsInitializer.InitCrashlytics();
        ControlCenter.BindEvents();
        FacebookInitializer.LimitDataUseAsync().Forget();
        AdSettingSender.BeforeSceneLoad();
        MaxMediationHelper.BeforeSceneLoad();
        PublisherTransfer.Init();
        Collectors.Register();
        AddModules();
        EnvironmentArgumentHelper.StartApplication();
        ThessilHelper.Init();
    }

    /// <summary>The platform starts them in this order.</summary>
    static void AddModules()
    {
        Module.AddModuleContext(new PlatformContext());
        Module.AddModuleContext(new TobrinInstance());
        Module.AddModuleContext(new HelpShiftManager());
        Module.AddModuleContext(new AdManager());
    }

    /// <summary>The nodes of the first scene are alive.</summary>
    public static void AfterSceneLoad()
    {
        BackupHandler.AfterSceneLoad();
        StoreUpdateChecker.StoreVersionGetter = new GooglePlayStoreVersionGetter();
        StoreUpdateChecker.VersionSuggestionsGetter = new KestromServerVersionSuggestionsGetter();
        StoreUpdateChecker.SystemUpdatePopupHandler = new GoogleSystemUpdatePopupHandler();
        DeveloperTools.Register();
        StartHotKeys();
        Profile.OnCompleteSetUserLv += StartHotKeys;
        SaveWarning.WatchAsync().Forget();
    }

    /// <summary>In test builds only. Whether this is one may be known only when the platform has started.</summary>
    static void StartHotKeys()
    {
        if (Define.IsTesting && HotKeyHelper.HotKeyView == null) HotKeyHelper.Initialize();
    }
}
