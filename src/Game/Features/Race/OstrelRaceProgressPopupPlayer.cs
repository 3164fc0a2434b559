namespace Popups;

/// <summary>The name of who drives in a lane.</summary>
public sealed class OstrelRaceProgressPopupPlayer : Component
{
    Label userNameTMP = null!;

    public static OstrelRaceProgressPopupPlayer Build(Color color) => Kit.Box(0, 0).Add<OstrelRaceProgressPopupPlayer>(player =>
        player.Holds(player.userNameTMP = Kit.Bold("", 26, color)));

    public void SetUserName(string userName) => userNameTMP.ShowName(userName, 26, room: 102);
}
