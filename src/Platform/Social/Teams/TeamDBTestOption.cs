namespace KestromPlatform.Corvin.TestOption;

/// <summary>Troubles that a tester can make.</summary>
public record struct TeamDBTestOption
{
    /// <summary>Whoever enters the chat on their own is not told what was said before.</summary>
    public bool hasChatRequestTrouble { get; set; }
}
