using KestromPlatform.Diagnostics;

namespace KestromPlatform.Core;

/// <summary>Keeps the log on the device while the player has not agreed to more, where that needs their consent.</summary>
public sealed class DebuggerInitializer : IDebuggerInitializer
{
    public bool IsDebuggerBlocked() => Pexmora.Platform.IsNeedTargetingAdsAgree() && !Pexmora.Platform.IsTOSAgreed;

    /// <summary>Tells the log what it is the log of.</summary>
    public void Initialize()
    {
        var properties = new System.Collections.Hashtable
        {
            ["app_id"] = Device.Info.AppId,
            ["app_ver"] = Device.Info.AppVersion,
            ["device_model"] = Device.Info.Model,
            ["store_type"] = PlatformContext.storeType.ToString(),
        };
        Log.Plain(Json.Write(properties));
        TraceListener.Init(properties);
    }
}
