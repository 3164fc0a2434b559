using System.Text.Json;

namespace Tessaro;

/// <summary>Finds what keeps a board from being a fair phase, and says it in plain words. The level editor and the tests ask it.</summary>
public static class LevelCheck
{
    /// <summary>Games without colours; what can get stuck does so in one of them.</summary>
    const int Plays = 5;
    /// <summary>Games with colours, by a player who plans and wins most of them even on a hard board.</summary>
    const int CarefulPlays = 50;
    /// <summary>Far more than anybody plays, and few enough to give each its colour at once.</summary>
    const int MostInGarage = 9999;

    public static List<string> FindFaults(Level level)
    {
        // Each step relies on what the one before has found in order.
        List<string> faults = [.. FindTileFaults(level.tiles)];
        if (faults.Count == 0 && !level.tiles.Take(Constants.Width).Any(tile => tile.isOpened)) faults = ["Row 0 is closed, and with it the only way out."];
        if (faults.Count == 0) faults = [.. FindColorFaults(level), .. FindPieceFaults(level.tiles)];
        if (faults.Count == 0) faults = [.. FindStuckKarts(level)];
        if (faults.Count == 0 && !CanBeWon(level)) faults = [$"The row fills up whatever is tried: all of {CarefulPlays} careful games were lost."];
        return faults;
    }

    /// <summary>With one of these the game can't even start.</summary>
    public static IEnumerable<string> FindTileFaults(TileModel[] tiles)
    {
        if (tiles.Length != Constants.Width * Constants.Height)
            yield return $"The board has {tiles.Length} tiles instead of {Constants.Width * Constants.Height}.";
        for (var i = 0; i < tiles.Length; i++)
        {
            if (tiles[i].index != i) yield return $"Tile {tiles[i].index} stands in the place of tile {i}.";
            if (tiles[i].entityModels.DistinctBy(model => model.layer).Count() < tiles[i].entityModels.Count)
                yield return $"Two things of one layer lie {At(tiles[i])}.";
            if (tiles[i].entityModels.Exists(model => model.index == EntityIndex.None || !Enum.IsDefined(model.index)))
                yield return $"What lies {At(tiles[i])} is of no known kind.";
        }
        foreach (var (tile, model) in All(tiles, EntityIndex.SinkerPiece))
            if (!CanRead(model)) yield return $"The length of the truck {At(tile)} can't be read.";
        foreach (var (tile, model) in All(tiles, EntityIndex.SpawnerPiece))
            if (model.durability is < 0 or > MostInGarage) yield return $"The garage {At(tile)} holds {model.durability} karts.";
    }

    static bool CanRead(EntityModel truck)
    {
        try { return new SinkerPiece(truck) != null; }
        catch (JsonException) { return false; }
    }

    static IEnumerable<string> FindColorFaults(Level level)
    {
        var karts = All(level.tiles, EntityIndex.NormalPiece).Select(piece => piece.Model).ToArray();
        var spawns = All(level.tiles, EntityIndex.SpawnerPiece).Sum(garage => garage.Model.durability);
        var open = karts.Count(kart => kart.color == ColorIndex.Random) + spawns;
        if (karts.Length + spawns == 0) yield return "There are no karts.";
        if (open % 3 != 0) yield return $"Karts without a colour of their own, those in garages included: {open}. {HowToMend(open)}";
        foreach (var color in karts.Where(kart => kart.color != ColorIndex.Random).GroupBy(kart => kart.color))
        {
            if (!Constants.UsableColors.Contains(color.Key)) yield return $"Karts of a colour that no kart can have: {color.Count()}.";
            else if (color.Count() % 3 != 0) yield return $"{color.Key} karts: {color.Count()}. {HowToMend(color.Count())}";
        }
        if (open > 0 && level.colorCandidates is not { Length: > 0 }) yield return "Karts need a colour, but the level names none to choose from.";
        if (level.colorCandidates?.Except(Constants.UsableColors).Any() == true) yield return "Among the colours to choose from is one that no kart can have.";
    }

    static string HowToMend(int count) => $"Take away {count % 3} or add {3 - count % 3}, as they leave in threes.";

    static IEnumerable<string> FindPieceFaults(TileModel[] tiles)
    {
        foreach (var tile in tiles)
            if (!tile.isOpened && tile.entityModels.Count > 0) yield return $"Something lies {At(tile)}, where the board is closed.";
        foreach (var (tile, model) in All(tiles, EntityIndex.SinkerPiece))
        {
            var truck = new SinkerPiece(model);
            var ahead = truck.TilesInRect(tiles, tile, excludeRoot: true).ToArray();
            if (ahead.Length != truck.Length - 1) yield return $"The truck {At(tile)} reaches beyond the board.";
            else if (ahead.Any(other => !other.isOpened || other.entityModels.Any(entity => entity.layer == Layer.Piece)))
                yield return $"The truck {At(tile)} stands on something else.";
        }
        var locks = All(tiles, EntityIndex.LockPanel).ToLookup(panel => panel.Model.commonBoolParam);
        if (locks[false].Any() && !locks[true].Any()) yield return "There are barriers, but no key that opens them.";
    }

    static IEnumerable<string> FindStuckKarts(Level level)
    {
        var soleColor = ClearableColorDistributor.GetSoleColorLevel(level);
        for (var i = 0; i < Plays; i++)
        {
            var solver = new Solver(new PickRandomAvailableNormalPieceAI(), new ColorSelectingController());
            if (solver.Solve(soleColor).gameResult == GameResult.Clear) continue;
            var stuck = solver.Controller.Tiles.Where(tile => tile.Piece is NormalPiece or SpawnerPiece { Durability: > 0 }).ToArray();
            yield return stuck.Length == 0
                ? "The board can't be emptied: some karts are left over in the row."
                : $"The board can't always be emptied: nothing may ever free what stands {At(stuck[0].Model)}{Others(stuck.Length - 1)}.";
            yield break;
        }
    }

    static string Others(int count) => count switch { 0 => "", 1 => ", nor another", _ => $", nor {count} others" };

    static bool CanBeWon(Level level) =>
        Enumerable.Range(0, CarefulPlays).Any(_ => new Solver(new CarefulPlayer()).Solve(level).gameResult == GameResult.Clear);

    static IEnumerable<(TileModel Tile, EntityModel Model)> All(TileModel[] tiles, EntityIndex kind) =>
        tiles.SelectMany(tile => tile.entityModels.Where(model => model.index == kind).Select(model => (tile, model)));

    /// <summary>As the editor counts: from the lower left, from 0.</summary>
    static string At(TileModel tile) => $"at column {tile.X}, row {tile.Y}";
}
