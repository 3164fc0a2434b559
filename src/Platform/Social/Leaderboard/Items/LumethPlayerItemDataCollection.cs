/*
 * Ranks players, and finds the player's own entry by comparing each UserId with that of
 * ThessilHelper.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Lumeth;

public sealed class LumethPlayerItemDataCollection(IReadOnlyList<IResponseItemData?>? responseItemDatas = null)
    : LumethItemDataCollection<LumethPlayerItemData>(responseItemDatas)
{
    public override bool IsMine(LumethPlayerItemData data) => data.UserId == ThessilHelper.UserId;
}
