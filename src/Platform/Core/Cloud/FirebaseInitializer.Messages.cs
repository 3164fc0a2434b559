using KestromPlatform.Core;

namespace Pexmora;

// Notes from the maker: asking for them, and telling the maker where this device can be reached.
public static partial class FirebaseInitializer
{
    const string REGISTERED_FBM_TOKEN = "registered_fbm_token", DEVICE_TOKEN_SENDDATE = "firebase_devicetoken_senddate",
        CheckedPermission = "checked_noti_permission", PostNotifications = "android.permission.POST_NOTIFICATIONS";
    /// <summary>Before it, the phone asked nobody.</summary>
    const int FirstApiLevelThatAsks = 33;

    sealed partial class State
    {
        public string FirebaseDeviceToken = "";
        public EventHandler<string>? TokenReceived;
        public EventHandler<FirebaseMessageArgs>? MessageReceived;
    }

    public static event EventHandler<string> OnTokenReceived { add => My.TokenReceived += value; remove => My.TokenReceived -= value; }
    public static event EventHandler<FirebaseMessageArgs> OnMessageReceived { add => My.MessageReceived += value; remove => My.MessageReceived -= value; }

    public static string FirebaseDeviceToken => My.FirebaseDeviceToken;

    public static void OnFIRTokenReceived(object? sender, string token)
    {
        Debugger.Verbose("FirebaseInitializer.OnFIRTokenReceived::devicetoken");
        My.FirebaseDeviceToken = token;
        My.TokenReceived?.Invoke(sender, token);
        PrefsUtil.SetDateTime(DEVICE_TOKEN_SENDDATE, Clock.Now.Date);
    }

    static void OnFIRMessageReceived(object? sender, CloudMessage message)
    {
        Debugger.Verbose("FirebaseInitializer.OnFIRMessageReceived::");
        My.MessageReceived?.Invoke(sender, new FirebaseMessageArgs(message));
    }

    static void RegisterForMessages()
    {
        if (!ApplicationUtil.IsGoogleStore && !ApplicationUtil.IsAppleStore) return;
        // Asked for twice, each note would come twice.
        CloudMessages.TokenReceived -= OnFIRTokenReceived;
        CloudMessages.TokenReceived += OnFIRTokenReceived;
        CloudMessages.MessageReceived -= OnFIRMessageReceived;
        CloudMessages.MessageReceived += OnFIRMessageReceived;
        if (ApplicationUtil.IsGoogleStore) AskForPermission();
        if (SettingsStore.Has(REGISTERED_FBM_TOKEN)) return;
        SettingsStore.SetInt(REGISTERED_FBM_TOKEN, 1);
        CloudMessages.RegistersItself = true;
        SettingsStore.Save();
    }

    /// <summary>Once for each installation, whatever the answer.</summary>
    static void AskForPermission()
    {
        if (SettingsStore.Has(CheckedPermission) || NativeInterface.GetAndroidAPILevel() < FirstApiLevelThatAsks) return;
        if (NativeInterface.HasPermission(PostNotifications) == Native.AndroidExt.Granted) return;
        NativeInterface.GrantPermission(PostNotifications, null);
        SettingsStore.SetInt(CheckedPermission, 1);
    }

    /// <summary>The maker forgets devices that aren't heard of. After a failure the next start tries again.</summary>
    static async Task SendDeviceTokenDaily()
    {
        if (Type == FirebaseType.Mock || ApplicationUtil.IsAmazonStore || IsSentToday()) return;
        try
        {
            Debugger.Verbose("FirebaseInitializer.SendDeviceTokenDaily: GetTokenAsync");
            var token = await CloudMessages.GetTokenAsync();
            Debugger.Verbose("FirebaseInitializer.SendDeviceTokenDaily: GetTokenAsync complete");
            if (string.IsNullOrEmpty(token)) Debugger.Error("FirebaseInitializer.SendDeviceTokenDaily.GetTokenAsync failed result null");
            else OnFIRTokenReceived(null, token);
        }
        catch (Exception e)
        {
            Debugger.Error($"FirebaseInitializer.SendDeviceTokenDaily failed {e.Message}");
        }
    }

    static bool IsSentToday()
    {
        if (!SettingsStore.Has(DEVICE_TOKEN_SENDDATE)) return false;
        var sent = PrefsUtil.GetDateTime(DEVICE_TOKEN_SENDDATE, DateTime.MinValue);
        Debugger.Verbose($"FirebaseInitializer.SendDeviceTokenDaily: senddate: {SafeConvertUtil.DateTimeToString(sent)}");
        return Clock.Now.Date == sent.Date;
    }
}
