namespace Tessaro;

/// <summary>Either a key, which leaves as soon as it has a way out, or a lock, which bars its tile until any key has left.</summary>
public sealed class LockPanel(EntityModel model) : Entity(model)
{
    public bool IsKey { get; } = model.commonBoolParam;
    public bool IsOpen { get; set; }

    public override LockPanel Clone() => new(Model.Clone());
    public override bool CanPassThrough => IsOpen;

    public override void OnAfterTouch(Controller controller, Tile tile)
    {
        if (!IsKey || !controller.PathFinder.HasPathToBottom(tile)) return;
        tile.RemoveLayer(Layer);
        LeaveAsync(controller, tile).Forget();
    }

    async Task LeaveAsync(Controller controller, Tile tile)
    {
        var game = controller.ThisGame;
        try
        {
            foreach (var listener in controller.Listeners.ToArray())
            {
                var view = await listener.OnMoveBottom(tile, this);
                view?.DestroyAsync(isImmediately: false).Forget();
            }
        }
        finally
        {
            // A key that is still on its way must not open the locks of the next game, and one whose picture failed must open its own.
            if (!game.IsCancellationRequested) OpenLocks(controller);
        }
    }

    static void OpenLocks(Controller controller)
    {
        foreach (var panel in controller.Tiles.SelectMany(tile => tile.Stack).OfType<LockPanel>())
        {
            if (panel.IsKey) continue;
            panel.IsOpen = true;
            panel.Listener?.OnUpdate().Forget();
        }
        controller.OnAfterTouch();
        controller.CalculateActiveTiles();
    }
}
