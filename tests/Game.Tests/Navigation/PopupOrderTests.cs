using KestromModule.Ombrel;
using KestromModule.PexoPool;

namespace Fennoway.Tests.Game;

public sealed class PopupOrderTests
{
    sealed class Board : CanvasPopupHandler;

    [Fact]
    public void A_popup_is_lifted_from_the_orders_it_was_built_with_and_may_hide_by_its_canvases()
    {
        using var app = new TestApp();
        var parent = new Node("Popups");
        var popup = new Node("Board", parent).Add<Board>();
        var canvases = new[] { 3, -20 }.Select(order => new Node("Part", popup.Node).Add<Canvas>(canvas => canvas.Order = order)).ToArray();
        parent.Add<PopupParent>();
        parent.SetParent(app.Root);
        Assert.True(PopupManager.Contains("Board") && popup.Node.Active && !popup.IsActivePopup());

        popup.AddSortingOrder(5);
        popup.AddSortingOrder(5);
        Assert.Equal([8, -15], canvases.Select(canvas => canvas.Order));
        Assert.Equal(8, popup.GetSortingOrder());
        popup.ResetSortingOrder();

        PopupManager.Show("Board");
        Assert.True(popup.IsActivePopup());
        Assert.Equal([4, -19], canvases.Select(canvas => canvas.Order));
        PopupManager.Close();
        Assert.Equal((false, true), (popup.IsActivePopup(), PopupManager.Contains("Board")));

        parent.DestroyNow();
        Assert.False(PopupManager.Contains("Board"));
    }

    [Fact]
    public void Popups_may_come_from_the_pool_and_go_back_to_it()
    {
        using var app = new TestApp();
        PlainPopup.Register("A");
        Pool.RegisterPool("A", Resources.Build("A"));
        PopupManager.MemoryPolicy = new PopupPoolPolicy();

        PopupManager.Show("A");
        var first = PopupManager.CurrentPopup;
        Assert.True(first?.IsActivePopup());
        PopupManager.Close();
        Assert.Equal(1, Pool.GetPreparedItemCount("A"));
        PopupManager.Show("A");
        Assert.Same(first, PopupManager.CurrentPopup);
        PopupManager.Close();
        Assert.Empty(app.Failures);
    }
}
