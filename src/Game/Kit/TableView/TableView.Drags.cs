namespace KestromModule.UI.Extensions;

// A drag across the list belongs to what the list lies in: the main page's tabs, for one.
public partial class TableView
{
    bool routeToParent;

    public override void WhenDragReady(Pointer pointer)
    {
        DoForParents<IDragReady>(parent => parent.WhenDragReady(pointer));
        base.WhenDragReady(pointer);
        move++;
    }

    public override void WhenDragStart(Pointer pointer)
    {
        var way = pointer.Position - pointer.PressedAt;
        routeToParent = IsVertical ? MathF.Abs(way.X) > MathF.Abs(way.Y) : MathF.Abs(way.X) < MathF.Abs(way.Y);
        if (routeToParent) DoForParents<IDragStart>(parent => parent.WhenDragStart(pointer));
        else base.WhenDragStart(pointer);
    }

    public override void WhenDrag(Pointer pointer)
    {
        if (routeToParent) DoForParents<IDrag>(parent => parent.WhenDrag(pointer));
        else base.WhenDrag(pointer);
    }

    public override void WhenDragEnd(Pointer pointer)
    {
        if (routeToParent) DoForParents<IDragEnd>(parent => parent.WhenDragEnd(pointer));
        else base.WhenDragEnd(pointer);
        routeToParent = false;
    }

    /// <summary>All of them, not only the nearest.</summary>
    void DoForParents<T>(Action<T> call) where T : class
    {
        for (var node = Node.Parent; node != null; node = node.Parent)
            foreach (var component in node.Components.ToArray())
                if (component is T handler && component.IsRunning) call(handler);
    }
}
