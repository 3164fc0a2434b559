using KestromPlatform.Store;
using Pexmora.Promotion;
using Popups;

namespace Pages;

/// <summary>Offers a game without ads, as long as there are any.</summary>
public sealed class RemoveAdsBundleBanner : SideBarIcon
{
    public override bool CanShow => AdManager.Instance is { Running: true } && !StoreData.IsAdsFree;

    public static RemoveAdsBundleBanner Build()
    {
        var node = Kit.Box(116, 124);
        return node.Add<RemoveAdsBundleBanner>(banner => node.Holds(Kit.SideButton("NO ADS", banner.OnClick, Kit.NoAds(0.86f).At(0, 24))));
    }

    public override void AddListener() => Owned.itemChangedCallback += OnItemChanged;
    public override void RemoveListener() => Owned.itemChangedCallback -= OnItemChanged;

    /// <summary>Wherever they buy it.</summary>
    void OnItemChanged(InventoryItem item, int change)
    {
        if (StoreData.IsAdsFree) Node.Active = false;
    }

    public void OnClick()
    {
        ButtonFeedback.Play();
        ShowPopupAsync().Forget();
    }

    async Task ShowPopupAsync()
    {
        if (await RemoveAdsBundlePopup.AskAsync() is { HasRemoved: true }) IHome.Current?.EnterAgain();
    }
}
