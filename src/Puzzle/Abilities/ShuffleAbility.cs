namespace Tessaro;

/// <summary>Mixes the colours of the pieces on the board; every piece stays where it is.</summary>
public sealed class ShuffleAbility(Controller controller) : Ability<ColorIndex[]>(null, controller)
{
    public override AbilityIndex Index => AbilityIndex.ShuffleAbility;

    public override void Run()
    {
        UndoParam = [.. Pieces.Select(piece => piece.Color)];
        Paint([.. MathUtility.Shuffle(UndoParam)]);
    }

    public override void Undo(ColorIndex[] originColors) => Paint(originColors);

    IEnumerable<NormalPiece> Pieces => Controller.Tiles.Select(tile => tile.Piece).OfType<NormalPiece>();

    void Paint(ColorIndex[] colors)
    {
        foreach (var (piece, color) in Pieces.Zip(colors)) piece.Color = color;
    }
}
