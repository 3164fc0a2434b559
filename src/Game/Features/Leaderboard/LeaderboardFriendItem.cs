namespace KestromPlatform.Lumeth.Template;

public sealed class LeaderboardFriendItem : LeaderboardPersonItem
{
    public static Node Build() => Build<LeaderboardFriendItem>();
}
