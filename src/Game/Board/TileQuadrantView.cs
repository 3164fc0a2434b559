namespace Tessaro;

/// <summary>A quarter of a closed cell, and what it looks like there. The level editor shows it; the ground of a game is drawn in one
/// piece.</summary>
public sealed class TileQuadrantView(int cornerAngle)
{
    /// <summary>The way its corner points, in degrees: 0 is the upper right, then clockwise.</summary>
    public int CornerAngle { get; } = cornerAngle;
    public TilePart Part { get; private set; }
    /// <summary>The way that the part is turned; it means nothing for a plain centre.</summary>
    public int Angle { get; private set; }
    public Theme? Theme { get; private set; }
    /// <summary>The lower edge of the board, where the painted line runs.</summary>
    public bool IsCircuitline { get; private set; }

    /// <summary>Beside, above or below, and diagonally: whether the cells there are open.</summary>
    public void Draw(bool openSide, int sideAngle, bool openUpright, int uprightAngle, bool openDiagonal) => (Part, Angle) = (openSide, openUpright) switch
    {
        (true, true) => (TilePart.Corner, CornerAngle),
        (true, false) => (TilePart.Edge, sideAngle),
        (false, true) => (TilePart.Edge, uprightAngle),
        _ => openDiagonal ? (TilePart.Incorner, CornerAngle) : (TilePart.Center, Angle),
    };

    public void SetActive(bool active) => Part = active ? TilePart.Center : TilePart.None;
    public void SetTheme(Theme theme) => Theme = theme;
    public void SetBottomMesh(Theme theme, bool isCircuitline) => (Theme, IsCircuitline) = (theme, isCircuitline);
}
