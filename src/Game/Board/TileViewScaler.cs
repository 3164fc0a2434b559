using System.Numerics;

namespace Tessaro;

/// <summary>Brings the open cells into the middle of the screen.</summary>
public sealed class TileViewScaler : Component
{
    Node grid = null!;

    public void Initialize(Node grid) => this.grid = grid;

    public void SetPlayViewPosition(Tile[] tiles)
    {
        var opened = tiles.Where(tile => tile.IsOpened).ToArray();
        if (opened.Length == 0) return;
        float left = opened.Min(tile => tile.X), right = opened.Max(tile => tile.X), top = opened.Max(tile => tile.Y);
        const float cell = Constants.CellSize;
        grid.LocalPosition = new Vector3((4 - (left + right) / 2) * cell - cell / 2, ((6 - top / 2) * cell - cell / 2) / 2, 0);
    }
}
