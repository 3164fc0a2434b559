using KestromModule.ResourceCacheSystem;
using KestromPlatform.Corvin;
using Record;

namespace KestromPlatform.Lumeth.Template;

/// <summary>What the leaderboards know of the player's name, team and country, and what the game does for their screens.</summary>
public sealed class ExternalFunctionsDelegate : IExternalFunctionsDelegate
{
    const string NoTeam = "team_id_cannot_exist";

    sealed class State { public string? beforeMyName = "BEFORE_NAME_CANNOT_EXIST", beforeTeamId = "BEFORE_TEAMID_CANNOT_EXIST"; }

    static State My => Run.Get<State>();
    static User MyData => TeamDBController.Instance.MyData;

    public bool IsReadyTeamAPI => false;

    /// <summary>No team has the id that stands for none.</summary>
    public string MyTeamId => (My.beforeTeamId = MyData.TeamId) is { Length: > 0 } id ? id : NoTeam;

    public string MyName
    {
        get
        {
            My.beforeMyName = MyData.Name;
            return Fennoway.Game.ExternalFunctionsDelegate.MyName;
        }
    }

    public string MyCountry => MyData.Locale is { Length: > 0 } locale ? locale : NativeInterface.GetCurrentLocaleID();

    public int MyScore => PlayerInfo.HighestOpenedLevelIndex;

    /// <summary>Called once, before any scene.</summary>
    public static void Init() => TeamDBController.OnMyDataValueChanged.AddListener(OnChangeMyTeamData);

    /// <summary>Where they are seen under another name or in another team, the lists are out of date.</summary>
    public static void OnChangeMyTeamData(User user, Team team)
    {
        var now = (team.UId ?? "", user.Name);
        if ((My.beforeTeamId, My.beforeMyName) == now) return;
        (My.beforeTeamId, My.beforeMyName) = now;
        LumethHelper.ReserveUpdateAllCaches();
    }

    /// <summary>Below zero: that of players without a team.</summary>
    public static Picture? GetTeamBadgeSprite(int badgeIndex) => SpriteCacheHelper.Get(TeamDBController.Instance.GetTeamBadgeSpriteKey(badgeIndex));

    public static void PlayButtonClickSound() => ButtonFeedback.Play();

    /// <summary>This game has no page for a team.</summary>
    public static void ShowTeamInfoPopup(string? teamId) { }
}
