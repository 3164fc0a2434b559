namespace KestromPlatform.Ostrel;

/// How many of which thing. It is told again until the race is confirmed.
public sealed class ReceiveRewardResponse : Reply
{
    public Dictionary<string, int>? reward;
}
