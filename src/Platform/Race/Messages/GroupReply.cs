namespace KestromPlatform.Ostrel;

/// An answer that shows how the player's race stands.
public abstract class GroupReply : Reply
{
    public GroupDocument? group;
    /// Seconds.
    public int remainingTime;
    public bool isOver;

    /// The racers by the names shown, the first one leading. Each answer has its own name for them.
    internal abstract OrderedDictionary<string, LeaderboardValue?>? Racers { get; }
}
