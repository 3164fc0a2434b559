namespace Tessaro;

public sealed class PickRandomAvailableNormalPieceAI : ISolverAI
{
    public int GetIndexToInput(Controller controller)
    {
        var available = controller.ActiveTiles.FindAll(tile => tile.Piece is NormalPiece);
        return available.Count == 0 ? -1 : Utility.PickRandom(available).Index;
    }
}
