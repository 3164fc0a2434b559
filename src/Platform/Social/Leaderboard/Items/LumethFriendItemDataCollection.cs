/*
 * Ranks friends, and finds the player among them by comparing each UserId with that of
 * ThessilHelper.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Lumeth;

public sealed class LumethFriendItemDataCollection(IReadOnlyList<IResponseItemData?>? responseItemDatas = null)
    : LumethItemDataCollection<LumethFriendItemData>(responseItemDatas)
{
    public override bool IsMine(LumethFriendItemData data) => data.UserId == ThessilHelper.UserId;
}
