namespace Fennoway.Levels;

/// <summary>A finished phase with the grade that it got.</summary>
sealed record Board(Slot Slot, string Drawing, char Piece, Level Level, Grade Grade)
{
    /// <summary>The drawing belongs to this phase.</summary>
    public bool IsSet => Drawing == Slot.Name;
    public int Karts => Level.tiles.SelectMany(tile => tile.entityModels)
        .Sum(model => model.index switch { EntityIndex.NormalPiece => 1, EntityIndex.SpawnerPiece => model.durability, _ => 0 });
}
