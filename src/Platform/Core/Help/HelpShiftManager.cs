using KestromPlatform.Core;

namespace KestromPlatform.HelpHelpshift;

/// <summary>The support desk behind `Help`. It opens as soon as the platform has started; what is known before is kept for it.</summary>
public sealed class HelpShiftManager : IModuleContext
{
    readonly Dictionary<string, string> customMetaData = [];
    SupportDesk? desk;
    string receivedToken = "";

    /// <summary>Made before the first scene.</summary>
    public HelpShiftManager()
    {
        FirebaseInitializer.OnTokenReceived += (_, token) => RegisterToken(token);
        // What was said first counts.
        Help.OnSetCustomMetaData = (key, value) => customMetaData.TryAdd(key, value);
    }

    public void Initialize()
    {
        Debugger.Verbose("kestromplatform.helpshift :: HelpShift.Initialize Start");
        if (ApplicationUtil.IsRuntimeAndroid || ApplicationUtil.IsRuntimeIOS) Open(SupportDesk.Shared);
        else Debugger.Warning("kestromplatform.helpshift :: helpshiftSdk is not initialized");
        if (!string.IsNullOrWhiteSpace(receivedToken)) RegisterToken(receivedToken);
        Debugger.Verbose("kestromplatform.helpshift :: HelpShift.Initialize End");
    }

    void RegisterToken(string token)
    {
        receivedToken = token;
        if (desk != null) desk.PushToken = token;
    }

    void Open(SupportDesk found)
    {
        desk = found;
        Help.OnShowHelp = () => Show(found, found.ShowQuestions);
        Help.OnShowContact = () => Show(found, found.ShowConversation);
    }

    void Show(SupportDesk desk, Action screen)
    {
        Platform.SetRecoverPoint("helpshift");
        desk.Player = new Dictionary<string, string>(customMetaData)
        {
            ["vid"] = Profile.VID,
            ["agreed_ad_targeting_time"] = Platform.GetTargetingAdsAgreedTime(),
        };
        screen();
    }
}
