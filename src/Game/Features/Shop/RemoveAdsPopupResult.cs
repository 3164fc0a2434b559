namespace Popups;

public sealed class RemoveAdsPopupResult
{
    /// The player has bought themselves free of ads.
    public bool HasRemoved;
}
