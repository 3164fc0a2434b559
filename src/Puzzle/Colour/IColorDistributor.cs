namespace Tessaro;

/// Gives open pieces and spawners their colours at the start of a game.
public interface IColorDistributor
{
    IColorCalculator GetColorCalculator();
    /// False when it found none.
    bool DistributeColors(Level level, Tile[] tiles);
}
