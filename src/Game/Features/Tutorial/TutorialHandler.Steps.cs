using System.Diagnostics.CodeAnalysis;
using KestromModule.DataSetManager;
using Tessaro;

namespace Fennoway.Game;

// The tutorials. They name cells by column and row from the lower left, and fit the boards of their levels.
public sealed partial class TutorialHandler
{
    /// <summary>By the level and the phase as the player counts them.</summary>
    public bool TryGetTutorial(int levelIndex, int stageIndex, View view, [NotNullWhen(true)] out TutorialParam? tutorial)
    {
        var isSetA = DataSetManager.GetPostfix() == "A";
        tutorial = $"{levelIndex + 1}_{stageIndex + 1}" switch
        {
            "1_1" => Match3(view),
            "1_2" => TouchOne(view),
            "2_1" => TowTruck(view),
            "3_1" => Garages(view),
            "7_1" => TrafficCone(view),
            "21_1" => RemoteControl(view),
            "41_1" => TankTruck(view),
            "61_1" when isSetA => Box(view),
            "101_1" when !isSetA => Box(view),
            _ => null,
        };
        return tutorial != null;
    }

    /// <summary>Six karts, one after another.</summary>
    public TutorialParam Match3(View view)
    {
        var tiles = Tiles(view, (5, 1), (5, 2), (5, 3), (6, 1), (6, 2), (6, 3));
        return new([.. tiles.SelectMany((_, i) => Tap(tiles[i..], i == 0 ? "Match 3 same colors!" : ""))]);
    }

    public TutorialParam TouchOne(View view) => new([.. Tap(Tiles(view, (2, 2)), "")]);

    public TutorialParam TowTruck(View view)
    {
        var tiles = Tiles(view, (4, 2), (5, 2), (6, 2));
        return Tell(tiles, "Remove obstacles in front of\nthe Tow Truck.", tiles[2]);
    }

    public TutorialParam Garages(View view)
    {
        var tiles = Tiles(view, (4, 1), (4, 2));
        return Tell(tiles, "Karts come out of Garages", tiles[0]);
    }

    public TutorialParam TrafficCone(View view) => Tell(
        Tiles(view, (2, 0), (2, 1), (2, 2), (3, 0), (3, 1), (3, 2), (4, 0), (4, 1), (4, 2), (5, 0), (5, 1), (5, 2)),
        "Remove a kart next to\na Traffic Cone to break it");

    public TutorialParam RemoteControl(View view) =>
        Tell(Tiles(view, (4, 2), (7, 4)), "Collect the Remote Control\nand lower the Bollards");

    public TutorialParam TankTruck(View view) =>
        Tell(Tiles(view, (3, 2), (4, 2), (5, 2), (6, 2), (7, 2)), "Remove obstacles in front of\nthe Tank Truck");

    public TutorialParam Box(View view) => Tell(
        Tiles(view, (2, 1), (2, 2), (2, 3), (3, 1), (3, 2), (3, 3), (4, 1), (4, 2), (4, 3)),
        "Remove a kart next to\na Box to break it");

    static TileView[] Tiles(View view, params (int X, int Y)[] cells) => [.. cells.Select(cell => view.GetTileView(cell.X, cell.Y))];

    /// <summary>Ends at any touch.</summary>
    TutorialParam Tell(TileView[] tiles, string message, TileView? pointedAt = null) =>
        new(new TutorialStep(Nodes(tiles), LocalizationHelper.GetString(message), lv1MessagePos,
            fingerAnimation: pointedAt == null ? null : Click(pointedAt)));

    /// <summary>Ends when the kart on the first cell is tapped. Without a kart there is nothing to wait for. What is told, is told before a
    /// curtain.</summary>
    IEnumerable<TutorialStep> Tap(TileView[] tiles, string message)
    {
        if (tiles[0].EntityViews.TryGetValue(Layer.Piece, out var piece))
            yield return new TutorialStep(Nodes(tiles), message == "" ? "" : LocalizationHelper.GetString(message), lv1MessagePos,
                fingerAnimation: Click(tiles[0]), visibleCurtain: message != "", clickObject: piece);
        else Debugger.Error($"TutorialHandler::Tap there is no piece on {tiles[0].Node.Name}");
    }

    static Node[] Nodes(TileView[] tiles) => [.. tiles.Select(tile => tile.Node)];
    static FingerAnimation Click(TileView tile) => new(new FingerStep(tile, FingerAnimType.Click));
}
