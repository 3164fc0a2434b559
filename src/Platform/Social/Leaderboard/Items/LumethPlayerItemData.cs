/*
 * Fills a person's entry from PlayerItemData, and leaves the rest to LumethPersonItemData.
 */
namespace KestromPlatform.Lumeth;

public sealed class LumethPlayerItemData : LumethPersonItemData
{
    public override void SetData(IResponseItemData? responseItemData, int rank) => data = Check<PlayerItemData>(responseItemData, rank);
}
