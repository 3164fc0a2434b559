/*
 * Hands its rankings to GroupReply.Racers, the common way to read standings.
 */
namespace KestromPlatform.Ostrel;

public sealed class SubmitResult : GroupReply
{
    public OrderedDictionary<string, LeaderboardValue?>? rankings;

    internal override OrderedDictionary<string, LeaderboardValue?>? Racers => rankings;
}
