namespace Pexmora;

/// <summary>A note from the maker, as the game's parts read it.</summary>
public sealed class FirebaseMessageArgs(CloudMessage message)
{
    public readonly string NotificationTitle = message.Title ?? "";
    public readonly string NotificationBody = message.Body ?? "";
    public readonly IReadOnlyDictionary<string, string> Data = new Dictionary<string, string>(message.Data ?? new Dictionary<string, string>());
}
