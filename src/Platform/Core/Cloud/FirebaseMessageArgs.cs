namespace Pexmora;

/// A note from the maker, as the game's parts read it.
public sealed class FirebaseMessageArgs(CloudMessage message)
{
    public readonly string NotificationTitle = message.Title ?? "";
    public readonly string NotificationBody = message.Body ?? "";
    public readonly IReadOnlyDictionary<string, string> Data = new Dictionary<string, string>(message.Data ?? new Dictionary<string, string>());
}
