using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Lumeth.Template;

/// <summary>The ranked lists as the screens choose them, and the way for the player's own scores.</summary>
public static class LeaderboardDataHelper
{
    /// <summary>Seconds of the game that a list may take until it counts as out of reach.</summary>
    const float Patience = 5;

    sealed class State
    {
        public LumethItemData? MyLeaderboardItemData;
        public int Readings;
        public bool IsInEditor;
    }

    static State My => Run.Get<State>();

    /// <summary>Levels are made, not played.</summary>
    public static bool IsInEditor { get => My.IsInEditor; set => My.IsInEditor = value; }
    /// <summary>The player's own entry in the list that was asked for last.</summary>
    public static LumethItemData? MyLeaderboardItemData => My.MyLeaderboardItemData;
    public static bool HasRank => MyLeaderboardItemData != null;
    public static int TeamCapacity => LumethHelper.TeamCapacity;

    /// <summary>Whether the service will be asked.</summary>
    public static bool IsWillUpdate(Group groupType)
    {
        switch (groupType)
        {
            case Group.Players: return LumethHelper.IsWillUpdatePlayersCache;
            case Group.Team: return LumethHelper.IsWillUpdateTeamsCache;
            case Group.Friends: return true;
        }
        Debugger.Error($"not supported GroupType : {groupType}");
        return true;
    }

    /// <summary>None when it cannot be had.</summary>
    public static async Task<IReadOnlyList<LumethItemData>?> GetLeaderboardData(Group groupType, SubGroup subGroupType)
    {
        if (groupType is Group.Players or Group.Team && subGroupType is not (SubGroup.Global or SubGroup.Local)) return null;
        var reading = ++My.Readings;
        // The first lists may still be on their way.
        if (groupType is Group.Players or Group.Team) await LumethHelper.WaitReady(Patience);
        return (groupType, subGroupType) switch
        {
            (Group.Players, SubGroup.Global) => Take(await LumethHelper.GetGlobalPlayerItemDataCollection()),
            (Group.Players, _) => Take(await LumethHelper.GetLocalPlayerItemDataCollection()),
            (Group.Team, SubGroup.Global) => Take(await LumethHelper.GetGlobalTeamItemDataCollection()),
            (Group.Team, _) => Take(await LumethHelper.GetLocalTeamItemDataCollection()),
            _ => Take(await LumethHelper.GetFriendItemDataCollection()),
        };

        IReadOnlyList<LumethItemData>? Take<T>(LumethItemDataCollection<T>? list) where T : LumethItemData, new()
        {
            // Nobody looks any more at what was asked for before.
            if (reading == My.Readings) My.MyLeaderboardItemData = list?.MyItemData;
            return list?.Datas;
        }
    }

    /// <summary>Nobody waits for it. Who makes levels doesn't stand among the players.</summary>
    public static void UploadPlayerData(int score1, int score2, Dictionary<string, object?>? metaData)
    {
        if (IsInEditor && ConfigManager.TargetEnvironment == KelvarConfig.Environment.Production) return;
        LumethHelper.UploadPlayerData(LumethHelper.ExFunctions?.MyName ?? "", score1, score2, metaData);
    }
}
