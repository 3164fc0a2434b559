/*
 * Gathers what the team code needs to know of the player and lets a game change the rules by
 * overriding the virtual members. Session, user id and readiness are read from ThessilHelper at
 * each access, and the addresses from CorvinConfig. The name lives in SettingsStore, while level,
 * crown, team and rank are held by this object and have to be set by its owner. GetUserData puts
 * these together into one User.
 */
using System.Globalization;
using KestromPlatform.Thessil;

namespace KestromPlatform.Corvin;

/// <summary>The player as the teams are told of them, and what a game may decide for itself about its teams.</summary>
public class Corvin
{
    /// <summary>
    /// Names already stored are found under this text, so changing it would lose them.
    /// </summary>
    public const string UserNameKey = "KestromCorvin_UserName_Key";

    public string? TeamServerURL => CorvinConfig.CorvinUrl;
    public string? ChatServerURL => CorvinConfig.ChatUrl;
    public bool IsReady => ThessilHelper.IsReady;
    public string? SessionKey => ThessilHelper.SessionKey;
    public string? MyUserId => ThessilHelper.UserId;

    public int Level { get; set; }
    public int Crown { get; set; }
    /// <summary>Hearts given to others.</summary>
    public int HelpCount { get; set; }
    /// <summary>Empty without a team.</summary>
    public string MyTeamId { get; set; } = "";
    public string MyTeamName { get; set; } = "";
    public MemberRank Rank { get; set; }
    /// <summary>
    /// Reads and writes go straight to the store, so the name outlives this object, unlike the
    /// values above.
    /// </summary>
    public string MyUserName { get => SettingsStore.GetString(UserNameKey); set => SettingsStore.SetString(UserNameKey, value); }

    public virtual string CurrentLocale => NativeInterface.GetCurrentLocaleID();
    public virtual bool IsOpen => false;
    public virtual bool EnableHeartSystem => true;
    /// <summary>For how long an answer of the service counts as fresh.</summary>
    public virtual TimeSpan TeamListCachingTimeSpan => TimeSpan.FromSeconds(5);
    public virtual TimeSpan TeamInfoCachingTimeSpan => TimeSpan.FromSeconds(1);

    /// <summary>
    /// Builds a new User at each call; a level or team set later doesn't show in one handed out
    /// before.
    /// </summary>
    public User GetUserData() => new()
    {
        Name = MyUserName,
        UId = MyUserId,
        TeamId = MyTeamId,
        Rank = Rank,
        Level = Level,
        Crown = Crown,
        HelpCount = HelpCount,
        Locale = CurrentLocale,
    };

    // What the game does at these moments.

    public virtual bool BeforeRequestHeart(ref string failMessage)
    {
        // The default agrees and wipes whatever message the caller passed in.
        failMessage = "";
        return true;
    }

    public virtual void AfterRequestHeart() { }

    public virtual bool BeforeCreateMyTeam(ref string failMessage)
    {
        failMessage = "";
        return true;
    }

    public virtual void AfterCreateMyTeam(Team team) { }
    public virtual void AfterReceiveHeart(string? senderName) { }
    public virtual void AfterReceiveHeart(Heart heart) { }
    public virtual void AfterSendHeart() { }

    // What its screens and the chat say.

    public virtual string GetTeamCreatePriceText() => "Create <sprite=0>50";
    public virtual string GetUnlockText() => "Pass <color=yellow>Level 23</color> to unlock";
    /// <summary>
    /// The index counts from 0 and the pictures from 1, with at least two digits: 0 gives
    /// img_teamBadge_01, 11 gives img_teamBadge_12. An index of -1 gives img_teamBadge_00.
    /// </summary>
    public virtual string GetTeamBadgeSpriteKey(int badgeIndex) =>
        string.Format(CultureInfo.InvariantCulture, "img_teamBadge_{0:00}", badgeIndex + 1);

    /// <summary>
    /// A null name is joined as nothing, so the text then begins with the space; the messages below
    /// do the same.
    /// </summary>
    public virtual string GetMemberJoinedSystemMessage(string? userName) => userName + " joined the team!";
    public virtual string GetMemberLeftSystemMessage(string? userName) => userName + " has left the team!";
    public virtual string GetJoinRequestSystemMessage(string? userName) => userName + " wants to join the team!";
    public virtual string GetHeartRequestSystemMessage(string? userName) => userName + " asking for lives!";

    public virtual string GetMemberAcceptedSystemMessage(string? userName, string? allowUserName) =>
        userName + " was accepted to the team by " + allowUserName + "!";

    public virtual string GetMemberKickedOutSystemMessage(string? userName, string? kickerUserName) =>
        userName + " has been kicked out by " + kickerUserName + "!";

    // What the service keeps beside the usual.

    public virtual Dictionary<string, string> GetTeamMemberMetaData(string helpCount) => new() { ["helpCount"] = helpCount };
    /// <summary>
    /// KestromTeamDataConverter reads the badge back under this very key and takes 1 when it finds
    /// no number there, so an override should keep the key.
    /// </summary>
    public virtual Dictionary<string, string> GetTeamMetaData(string badgeIndex) => new() { ["badgeIndex"] = badgeIndex };
}
