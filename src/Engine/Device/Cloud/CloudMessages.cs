namespace Fennoway.Engine;

/// <summary>A note that the maker sends to a device: what the phone shows, and what the game reads.</summary>
public sealed record CloudMessage(string? Title, string? Body, IReadOnlyDictionary<string, string>? Data = null);

/// <summary>Stands in for the service that brings such notes. Nobody can reach this device, so whoever tests brings them.</summary>
public static class CloudMessages
{
    sealed class State
    {
        public Func<Task<string?>> AskToken = () => Task.FromResult<string?>("no-cloud-" + Device.Info.VendorId);
        public EventHandler<string>? TokenReceived;
        public EventHandler<CloudMessage>? MessageReceived;
        public bool RegistersItself;
    }

    static State My => Run.Get<State>();

    /// <summary>The address of this device has changed.</summary>
    public static event EventHandler<string> TokenReceived { add => My.TokenReceived += value; remove => My.TokenReceived -= value; }
    public static event EventHandler<CloudMessage> MessageReceived { add => My.MessageReceived += value; remove => My.MessageReceived -= value; }

    /// <summary>Whether the device gets its address at every start.</summary>
    public static bool RegistersItself { get => My.RegistersItself; set => My.RegistersItself = value; }

    public static Task<string?> GetTokenAsync() => My.AskToken();
    public static void AnswerToken(Func<Task<string?>> answer) => My.AskToken = answer;

    public static void Bring(string token) => My.TokenReceived?.Invoke(null, token);
    public static void Bring(CloudMessage message) => My.MessageReceived?.Invoke(null, message);
}
