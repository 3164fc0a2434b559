namespace KestromPlatform.Ostrel;

/// Whoever is in a group already gets it again, with a result of its own.
public sealed class RegisterResult : GroupReply
{
    public OrderedDictionary<string, LeaderboardValue?>? rankingGroup;

    internal override OrderedDictionary<string, LeaderboardValue?>? Racers => rankingGroup;
}
