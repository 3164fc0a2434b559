/*
 * Shows a team of a ranked list, with its badge read from the metadata.
 */
namespace KestromPlatform.Lumeth;

public sealed class LumethTeamItemData : LumethItemData
{
    TeamItemData data = new();

    public override string? TeamId => data.teamId;
    public override string Name => data.name ?? "";
    public override int TeamBadgeIndex => GetMetaDataToIntSafely("badgeIndex", 0);
    public int Score => data.score;
    public int MemberCount => data.memberCount;
    public string? Country => data.country;

    public override void SetData(IResponseItemData? responseItemData, int rank) => data = Check<TeamItemData>(responseItemData, rank);

    /// <summary>
    /// The default stands in for a missing key or a value that is no number; a JSON null counts as
    /// 0 instead.
    /// </summary>
    public int GetMetaDataToIntSafely(string key, int defaultValue) => data.metaData.WholeOf(key) ?? defaultValue;
}
