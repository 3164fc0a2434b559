namespace Popups;

public sealed class RemoveAdsPopupResult
{
    /// The player has bought himself free of ads.
    public bool HasRemoved;
}
