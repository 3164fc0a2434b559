namespace Tessaro;

// What the rules tell, played on the board. Each event starts its own animation at once; several run side by side.
public partial class View
{
    public virtual async Task<IEntityView?> OnMoveBottom(Tile tile, Entity entity) => await LeaveBoardAsync(tile, entity);

    async Task<EntityView?> LeaveBoardAsync(Tile tile, Entity entity)
    {
        if (ViewOn(tile, entity) is not { } view) return null;
        view.TileView!.RemoveEntityView(view);
        var path = Controller!.PathFinder.FindPathToBottomAstar(tile).Select(step => GetTileView(step)!).ToList();
        await view.OnMoveBottom(path);
        return view.OrNull();
    }

    EntityView? ViewOn(Tile tile, Entity entity) => GetTileView(tile)?.ViewOf(entity);

    public void OnRunAbility(IAbility ability)
    {
        if (AbilityViews.TryGetValue(ability.Index, out var view)) RunAbilityAsync(view, ability).Forget();
    }

    async Task RunAbilityAsync(IAbilityView view, IAbility ability)
    {
        using (new ScreenMultiLock()) await Frame.Delay(100);
        if (ability is MagnetAbility) magnetAbilityView.Node.Active = true;
        view.RunAbilityAsync(this, ability, Controller!).Forget();
    }

    public void OnCreateEntity(Tile tile, Entity entity)
    {
        var view = CreateEntityView(entity);
        GetTileView(tile)!.AddEntityView(view);
        view.OnCreate(this, DrawMode.Game).Forget();
    }

    public void OnDestroyEntity(Tile tile, Entity entity, bool isImmediately)
    {
        if (ViewOn(tile, entity) is not { } view) return;
        view.TileView!.RemoveEntityView(view);
        view.DestroyAsync(isImmediately).Forget();
    }

    public void OnMoveEntity(Tile fromTile, Tile toTile, Entity entity)
    {
        if (ViewOn(fromTile, entity) is not { } view) return;
        view.TileView!.RemoveEntityView(view);
        GetTileView(toTile)!.AddEntityViewAsync(view);
    }

    public void OnArrivedSinker(Direction direction, int y)
    {
        var side = direction switch { Direction.RIGHT => rightBackground, Direction.LEFT => leftBackground, _ => [] };
        if (side.Length > 0) side[0].PlayEntryBreakerAnimation(y).Forget();
    }

    public void OnAddActiveTiles(List<Tile> activeTiles)
    {
        var active = activeTiles.ToHashSet();
        foreach (var tileView in TileViews)
            foreach (var view in tileView.EntityViews.Values)
                if (view is IReceiveActivation receiver) receiver.OnActive(active.Contains(tileView.Tile)).Forget();
    }
}
