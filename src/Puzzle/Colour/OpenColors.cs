namespace Tessaro;

/// <summary>What on a board still needs colours: the pieces without one, and all that the spawners will bring.</summary>
sealed class OpenColors
{
    public OpenColors(Tile[] tiles)
    {
        var entities = tiles.SelectMany(tile => tile.Stack).ToArray();
        Pieces = [.. entities.OfType<NormalPiece>().Where(piece => piece.Color == ColorIndex.Random)];
        Spawners = [.. entities.OfType<SpawnerPiece>()];
    }

    public NormalPiece[] Pieces { get; }
    public SpawnerPiece[] Spawners { get; }
    public int Count => Pieces.Length + Spawners.Sum(spawner => spawner.Durability);

    public void TakeBack()
    {
        foreach (var piece in Pieces) piece.Color = ColorIndex.Random;
        foreach (var spawner in Spawners) spawner.ColorIndices.Clear();
    }
}
