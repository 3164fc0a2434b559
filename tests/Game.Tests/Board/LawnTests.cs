using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class LawnTests
{
    [Theory]
    [InlineData(1, 2, "Corner 180, Corner 270, Corner 0, Corner 90", "an island")]
    [InlineData(3, 2, "Edge 180, Edge 180, Center, Center", "beside the road")]
    [InlineData(3, 0, "Edge 90, Incorner 270, Center, Edge 90", "at the exit, the road's corner above it")]
    [InlineData(6, 6, "Center, Center, Center, Center", "deep in the garden")]
    public void Each_quarter_of_a_closed_cell_knows_its_kerb(int x, int y, string quarters, string because)
    {
        using var game = TestGame.Playing("""
            . . . # #
            . # . # #
            . . . # #
            # # # # #
            """);
        var cell = game.View.GetTileView(x, y);
        var found = new[] { cell.Ld, cell.Lu, cell.Ru, cell.Rd }.Select(q => q.Part == TilePart.Center ? "Center" : $"{q.Part} {q.Angle}");
        Assert.True(quarters == string.Join(", ", found), $"{because}: {string.Join(", ", found)}");
    }
}
