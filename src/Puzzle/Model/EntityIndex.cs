namespace Tessaro;

/// The kinds of things that lie on a tile.
public enum EntityIndex
{
    None,
    NormalPiece,
    SpawnerPiece,
    GoalPiece,
    SinkerPiece,
    LockPanel,
    VisibleCover = 101,
    InvisibleCover,
}
