namespace Popups;

public sealed class RemoveAdsPopupResult
{
    /// <summary>The player has bought themselves free of ads.</summary>
    public bool HasRemoved;
}
