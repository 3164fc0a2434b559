using System.Text.Json;
using KestromModule.ConfigurationSystem;

namespace Pexmora;

/// <summary>Lets the maker's service steer a single player: their level, and notes with gifts. Without an address in the settings nothing is
/// asked.</summary>
public static partial class ControlCenter
{
    const string protocolVersion = "2.1";

    sealed class State
    {
        public bool isDataDownLoading;
        public Data? data;
        /// <summary>Notes that the player has not answered yet.</summary>
        public readonly HashSet<string?> Open = [];
        public Action<Msg>? MessageArrived;
        public Action? GiftTaken;
    }

    static State My => Run.Get<State>();

    /// <summary>The last answer.</summary>
    public static Data? data => My.data;
    /// <summary>Gets every message instead of the phone's own question.</summary>
    public static Action<Msg>? OnMessageArrived { get => My.MessageArrived; set => My.MessageArrived = value; }

    /// <summary>The player has what they didn't have when their things were shown last.</summary>
    public static event Action OnGiftTaken { add => My.GiftTaken += value; remove => My.GiftTaken -= value; }

    /// <summary>Called before the first scene.</summary>
    public static void BindEvents()
    {
        Platform.OnCompleteInitialize += OnCompleteInitialize;
        Platform.OnEnterFromApplicationPause += () => GetControlCenterInfo().Forget();
        FirebaseInitializer.OnMessageReceived += OnFIRMessageReceived;
    }

    /// <summary>The start of the game doesn't wait for the service.</summary>
    static Task OnCompleteInitialize(IProgress<float>? progress)
    {
        GetControlCenterInfo().Forget();
        progress?.Report(1);
        return Task.CompletedTask;
    }

    public static async Task GetControlCenterInfo()
    {
        var root = Configuration.Get("ControlCenterUrl", "");
        if (root == "" || Device.Info.Reach == Reach.None) return;
        if (My.isDataDownLoading)
        {
            Debugger.Verbose("ControlCenter.GetControlCenterInfo::isDataDownLoading");
            return;
        }
        if (Platform.IsNeedTargetingAdsAgree())
        {
            Profile.SetUserLv(Profile.DEFAULT_USER_LV);
            Log.Plain("ControlCenter.GetControlCenterInfo::set default profile for eu");
            return;
        }
        My.isDataDownLoading = true;
        try
        {
            Take(await PexmoraRequest.GetAsync(root + "/api/v1/profile?data=", CreateRequestParam()));
        }
        finally
        {
            My.isDataDownLoading = false;
        }
    }

    static Dictionary<string, string> CreateRequestParam() => new() { ["protocolVer"] = protocolVersion, ["vid"] = Profile.VID };

    static void Take(string answer)
    {
        if (answer == "" || ParseControlCenterInfo(answer) is not { } parsed) return;
        My.data = parsed;
        Profile.SetUserLv(parsed.userLv);
        foreach (var msg in parsed.message ?? []) InvokeMessageCallback(msg);
    }

    static Data? ParseControlCenterInfo(string json)
    {
        try
        {
            var parsed = Json.Read<Data>(json);
            Debugger.Assert(parsed != null, "ControlCenter.ParseControlCenterInfo json parse fail : " + json);
            parsed?.message?.RemoveAll(msg => !IsNew(msg));
            return parsed;
        }
        catch (JsonException e)
        {
            Debugger.Error("ControlCenter.ParseControlCenterInfo - JsonDeserializationException - " + e.Message);
            return null;
        }
    }

    static bool IsNew(Msg msg)
    {
        Debugger.Assert(!msg.IsEmpty, "ControlCenter.ValidateMessage item or desc is null");
        if (msg.IsEmpty) return false;
        // One that is still open would give twice.
        if (!SettingsStore.Has(msg.idx ?? "") && !My.Open.Contains(msg.idx)) return true;
        Debugger.Verbose("ControlCenter.ValidateMessage already use message - " + msg.idx);
        return false;
    }
}
