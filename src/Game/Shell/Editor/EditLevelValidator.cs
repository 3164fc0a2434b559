namespace Tessaro;

/// <summary>Yes or no, at once. LevelCheck tells in words what is wrong.</summary>
public sealed class EditLevelValidator
{
    /// <summary>Whether open karts have colours to choose from.</summary>
    public bool Validate(Level level)
    {
        if (level is not { tiles: { } tiles, colorCandidates: { } colors }) return false;
        return colors.Length > 0 || !tiles.Any(tile => tile.entityModels.Exists(model => model.color == ColorIndex.Random));
    }

    /// <summary>Whether trucks have their tiles for themselves.</summary>
    public bool ValidateSinker(Level level) => !level.tiles.Any(tile =>
        tile.entityModels.Find(model => model.index == EntityIndex.SinkerPiece) is { } truck
        && new SinkerPiece(truck).TilesInRect(level.tiles, tile, excludeRoot: true).Any(HoldsOtherPiece));

    static bool HoldsOtherPiece(TileModel tile) =>
        tile.entityModels.Exists(model => model.layer == Layer.Piece && model.index != EntityIndex.SinkerPiece);
}
