/*
 * Fills a person's entry from FriendItemData, and leaves the rest to LumethPersonItemData.
 */
namespace KestromPlatform.Lumeth;

public sealed class LumethFriendItemData : LumethPersonItemData
{
    public override void SetData(IResponseItemData? responseItemData, int rank) => data = Check<FriendItemData>(responseItemData, rank);
}
