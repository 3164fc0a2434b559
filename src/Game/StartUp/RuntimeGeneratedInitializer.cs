using KestromModule.HotKeyView;
using KestromModule.Localization;
using KestromModule.ResourceCacheSystem;
using KestromModule.TextFontCacheSystem;

namespace KestromModule.Spindra.Generated;

/// Who does what at the five moments of the start. This is where the parts of the game meet: each line makes one thing and hands
/// it to who needs it. The order inside a moment counts.
public static class RuntimeGeneratedInitializer
{
    /// First of all.
    public static void SubsystemRegistration()
    {
    }

    /// All code is there, nothing is shown yet.
    public static void AfterAssembliesLoaded()
    {
    }

    public static void BeforeSplashScreen()
    {
        KestromPlatform.Diagnostics.Debugger.OnRuntimeMethodLoad();
    }

    /// No node is alive yet.
    public static void BeforeSceneLoad()
    {
        Templates.Register();
        Scenes.Register();
        Scenes.BuildKept();
        FontAssetCacheHelper.InitializeOnLoad();
        ResourcesCacheHelper.InitializeAsync().Forget();
        LocalizationHelper.Initialize();
    }

    /// The nodes of the first scene are alive.
    public static void AfterSceneLoad()
    {
        if (Define.IsTesting) HotKeyHelper.Initialize();
    }
}
