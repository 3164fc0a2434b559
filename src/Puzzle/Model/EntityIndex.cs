namespace Tessaro;

/// <summary>The kinds of things that lie on a tile.</summary>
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
