namespace Tessaro;

/// <summary>Gives open pieces and spawners their colours at the start of a game.</summary>
public interface IColorDistributor
{
    IColorCalculator GetColorCalculator();
    /// <summary>False when it found none.</summary>
    bool DistributeColors(Level level, Tile[] tiles);
}
