/*
 * Shows a person of a ranked list, whose entry the subclasses set through SetData. Plain values
 * are read straight from it, the team and the common values only when first asked for.
 */
using KestromPlatform.CommonDB;

namespace KestromPlatform.Lumeth;

/// <summary>A player with their team.</summary>
public abstract class LumethPersonItemData : LumethItemData
{
    protected RankedPerson data = new PlayerItemData();
    /// <summary>
    /// SetData does not clear what is kept here, so it must come before teamInfo or Common is read.
    /// A null is not kept but looked up again.
    /// </summary>
    TeamInfo? _teamInfo;
    CommonDBData? _common;

    public string? UserId => data.userId;
    public override string Name => string.IsNullOrEmpty(data.name) ? "AnonymousPlayer" : data.name;
    public int Score1 => data.score1;
    public int Score2 => data.score2;
    public string? Country => data.country;
    public override string? TeamId => teamInfo?.teamId;
    public string? TeamName => teamInfo?.teamName;
    public override int TeamBadgeIndex => teamInfo?.teamBadge ?? 0;
    public override IEnumerable<string> Texts => [Name, TeamName ?? ""];
    public bool HasTeam => !string.IsNullOrWhiteSpace(TeamId);

    /// <summary>
    /// The property's own name is the key in the metadata, so renaming it would change what is
    /// looked up.
    /// </summary>
    public TeamInfo? teamInfo => _teamInfo ??= data.metaData.MapOf(nameof(teamInfo)) is { } info ? new TeamInfo(info) : null;

    /// <summary>None unless the service told all three kinds of values.</summary>
    public CommonDBData? Common => _common ??=
        data is { commonInt: { } whole, commonFloat: { } real, commonString: { } text } ? CommonDBData.Create(whole, real, text) : null;
}
