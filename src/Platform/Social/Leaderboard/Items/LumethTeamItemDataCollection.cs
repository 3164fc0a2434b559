/*
 * Picks the player's own team out of a ranked list by comparing team ids with the game's.
 */
namespace KestromPlatform.Lumeth;

public sealed class LumethTeamItemDataCollection(IReadOnlyList<IResponseItemData?>? responseItemDatas = null)
    : LumethItemDataCollection<LumethTeamItemData>(responseItemDatas)
{
    public override bool IsMine(LumethTeamItemData data) => LumethHelper.ExFunctions is { } game && data.TeamId == game.MyTeamId;
}
