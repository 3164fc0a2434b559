/*
 * Hands its ranking to GroupReply.Racers, so shared code needn't know the field's name.
 */
namespace KestromPlatform.Ostrel;

public sealed class GetMyGroupResult : GroupReply
{
    public OrderedDictionary<string, LeaderboardValue?>? ranking;

    internal override OrderedDictionary<string, LeaderboardValue?>? Racers => ranking;
}
