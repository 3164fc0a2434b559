namespace Tessaro;

/// <summary>Puts new pieces onto the tile in front of it, one after a touch, as long as it has some left.</summary>
public sealed class SpawnerPiece(EntityModel model) : Entity(model)
{
    public enum Direction { Up, Right, Down, Left }

    /// <summary>The colours to come, the next one first. The colour distribution fills it.</summary>
    public Queue<ColorIndex> ColorIndices { get; private set; } = new();

    public override SpawnerPiece Clone() => new(Model.Clone());

    public override void OnAfterTouch(Controller controller, Tile tile)
    {
        if (Model.durability <= 0 || GetTargetTile(controller.Tiles, tile) is not { CanPassThrough: true } target) return;
        var color = ColorIndices.TryDequeue(out var next) ? next : ColorIndex.Sole;
        var piece = new NormalPiece(ModelTemplates.NormalEntityModel(color));
        controller.UndoHandler.Do(new SpawnCommand(controller, target, this, piece));
        controller.CalculateActiveTiles();
    }

    public Tile? GetTargetTile(Tile[] tiles, Tile tile) => (Direction)Model.commonIntParam switch
    {
        Direction.Up => TileUtility.GetUp(tile, tiles),
        Direction.Right => TileUtility.GetRight(tile, tiles),
        Direction.Down => TileUtility.GetDown(tile, tiles),
        Direction.Left => TileUtility.GetLeft(tile, tiles),
        _ => null,
    };

    /// <summary>Takes out the first of that colour. Those before it go to the end of the queue, the last of them first.</summary>
    public void RemoveColorIndex(ColorIndex colorIndex)
    {
        var passed = new Stack<ColorIndex>();
        while (ColorIndices.TryDequeue(out var color) && color != colorIndex) passed.Push(color);
        foreach (var color in passed) ColorIndices.Enqueue(color);
    }

    internal void PutColorBack(ColorIndex color) => ColorIndices = new([color, .. ColorIndices]);

    public override bool OnMouseScrollDelta(int scrollAmount)
    {
        Model.durability = Math.Max(0, Model.durability + scrollAmount);
        return true;
    }

    public override bool OnAnyKeyDown(Controller controller)
    {
        var direction = DirectionKeys.Pressed;
        if (direction < 0 || direction == Model.commonIntParam) return false;
        Model.commonIntParam = direction;
        return true;
    }

    public override bool OnAnyKeyDown(Controller controller, Tile tile) => OnAnyKeyDown(controller);
}
