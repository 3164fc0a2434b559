using KestromPlatform.Base;

namespace Fennoway.Tests.Platform;

/// <summary>The device and its window, without a game: the platform layer hears when the player leaves and comes back.</summary>
sealed class PlatformHost : TestHost
{
    public PlatformHost(string? dataFolder = null) : base(dataFolder)
    {
        Phone.StandIn("com.pexmora.pexmoraext.pexmoraext").On("init", true).On("getPSS", 100L);
        ApplicationEventHelper.Initialize();
        Pexmora.Platform.AutoPushPermission = false;
        StandBetweenFrames();
    }
}
