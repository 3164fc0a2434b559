namespace KestromPlatform.Corvin.TestOption;

/// Troubles that a tester can make.
public record struct TeamDBTestOption
{
    /// Whoever enters the chat on their own is not told what was said before.
    public bool hasChatRequestTrouble { get; set; }
}
