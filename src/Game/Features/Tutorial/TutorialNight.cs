using Tessaro;

namespace Fennoway.Game;

/// <summary>The night around what a tutorial shows. It lifts by itself once it is left, also when the tutorial is already gone.</summary>
sealed class TutorialNight : Component
{
    readonly List<Canvas> changedLayers = [];
    Group? stage;

    public static TutorialNight Fall(Node parent, int order)
    {
        var night = Kit.Dim(parent);
        night.Node.Add<Canvas>(canvas => canvas.Order = order);
        if (PopupCurtainManager.Instance.GiveWay() is { } last) Follow(night, last);
        return night.Node.Add<TutorialNight>();
    }

    /// <summary>Else it would get bright between the two.</summary>
    static void Follow(Image night, Color last)
    {
        Tween.Complete(night.Node);
        var own = night.Color;
        night.Color = last;
        night.ColorTo(own, 0.2f);
    }

    /// <summary>Brings before it what hangs below these things, and a piece of the board's floor. On the board the farther things are drawn first,
    /// and so they are here.</summary>
    public void Light(Node[] objects)
    {
        TakeBack();
        TileView[] cells = [.. objects.Select(thing => thing.Get<TileView>()).OfType<TileView>().Where(cell => cell.ShowsFloor)];
        if (cells.Length > 0) stage = TileView.AddStage(cells).Add<Group>();
        var order = Node.Get<Canvas>()!.Order;
        foreach (var part in objects.SelectMany(thing => thing.Children).OrderByDescending(part => part.Position.Z).ToArray())
            changedLayers.Add(part.Add<Canvas>(canvas => (canvas.Order, canvas.SortsByDepth) = (++order, true)));
    }

    /// <summary>Until it is gone, what it has shown stays before it: it would darken for a moment.</summary>
    public async Task LiftAsync()
    {
        const float seconds = 0.2f;
        var night = Node.Get<Image>()!;
        night.Catches = false;
        Tween.Kill(Node);
        stage?.FadeTo(0, seconds);
        await night.FadeTo(0, seconds);
        Node.DestroyNow();
    }

    protected override void WhenDestroyed() => TakeBack();

    void TakeBack()
    {
        foreach (var layer in changedLayers) layer.OrNull()?.DestroyNow();
        changedLayers.Clear();
        stage.OrNull()?.Node.DestroyNow();
        stage = null;
    }
}
