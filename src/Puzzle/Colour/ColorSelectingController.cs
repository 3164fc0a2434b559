using Tessaro.UndoSystem;

namespace Tessaro;

/// <summary>Plays a board with the colours it has, until the spawners are empty too.</summary>
public sealed class ColorSelectingController : SimulationController
{
    public override void StartGame(Level level, bool isReplay)
    {
        BuildBoard(level);
        UndoHandler = new UndoHandler();
        CalculateActiveTiles();
    }

    public override bool IsCleared =>
        Memory.Count == 0 && !HasOnBoard<NormalPiece>(_ => true) && !HasOnBoard<SpawnerPiece>(spawner => spawner.Durability > 0);
}
