using Tessaro.UndoSystem;

namespace Tessaro;

/// <summary>Plays a level without anyone watching, and answers each tap with what came of it. It needs no frames.</summary>
public class SimulationController : Controller
{
    public override void StartGame(Level level, bool isReplay)
    {
        BuildBoard(level);
        ColorDistributor = new ClearableColorDistributor();
        UndoHandler = new UndoHandler();
        ColorDistributor.DistributeColors(CurrentLevel, Tiles);
        CalculateActiveTiles();
    }

    public virtual SimulationResult SimulationInput(int tileIndex)
    {
        if (IsFailed || !CanTouch(Tiles[tileIndex])) return SimulationResult.Error;
        Touch(Tiles[tileIndex]);
        return IsCleared ? SimulationResult.Clear : IsFailed ? SimulationResult.Fail : SimulationResult.OnProgress;
    }

    /// <summary>Nobody hears of a match, so nothing waits for its animation. Whole sets of levels are played within one frame.</summary>
    protected override void AfterMatch(Entity[] targets) { }
}
