using Fennoway.Game;

namespace KestromPlatform.FacebookSDK;

/// <summary>Tells the social network once for each installation to use little of what it learns.</summary>
public static class FacebookInitializer
{
    const string LduFlag = "KestromPlatform_FacebookLduFlagEnabled";

    public static void Initialize()
    {
        if (Facebook.IsInitialized) Facebook.ActivateApp();
        else Facebook.Init(Facebook.ActivateApp);
    }

    /// <summary>Begun before the first scene. Waits as long as it takes until the network's part has started.</summary>
    public static async Task LimitDataUseAsync()
    {
        if (SettingsStore.Has(LduFlag))
        {
            Log.Plain("FacebookSDK LDU already enabled");
            return;
        }
        if (!Facebook.IsInitialized)
        {
            Log.Plain("FacebookSDK ready for FB.Init");
            await Frame.Until(() => Facebook.IsInitialized);
        }
        Facebook.SetDataProcessingOptions(["LDU"]);
        SettingsStore.SetInt(LduFlag, 1);
        Log.Plain("FacebookSDK LDU enabled");
    }
}
