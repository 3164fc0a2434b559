using KestromPlatform.FacebookSDK;

namespace KestromPlatform.PromotionMax.AudienceNetwork;

/// <summary>Tells an ad network once for each installation to use little of what it learns.</summary>
public static class AdSettingSender
{
    const string LduFlag = "KestromPlatform_AudienceNetworkLduFlagEnabled";

    public static void BeforeSceneLoad()
    {
        if (SettingsStore.Has(LduFlag))
        {
            Debugger.Log("Promotion LDU already enabled");
            return;
        }
        // It finds out itself where the player is.
        AdSettings.SetDataProcessingOptions(["LDU"], country: 0, state: 0);
        SettingsStore.SetInt(LduFlag, 1);
        Debugger.Log("Promotion LDU enabled");
    }
}
