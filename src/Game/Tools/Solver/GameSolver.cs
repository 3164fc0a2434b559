/*
 * Plays the level set by StartLevel to its end within one call of StartSolver and reports a single
 * result row to SolverManager. PlayLevel takes the phases in order and stops at the first one
 * lost. PlayPhase lets a fresh solver play one phase, adds its figures to the shared row and
 * judges the play against a budget of moves.
 */
using KestromModule.ConfigurationSystem;
using Tessaro;

namespace KestromModule.CheatPad;

/// <summary>Plays levels as a careful person would, without boosters and without a picture: each within a frame.</summary>
public sealed class GameSolver : ISolverHandler, IPlayRecordHandler
{
    int level;

    /// <summary>Levels are numbered as players see them.</summary>
    public int GetLastLevelIndex() => LevelLoader.LevelSettings?.maxLevel ?? 0;
    public void StartLevel(int levelIndex) => level = levelIndex;
    public string GetGoogleSheetId() => Configuration.Get("SheetId", "");

    /// <summary>Nothing goes on between two levels.</summary>
    public void StopSolver() { }

    public void StartSolver()
    {
        var row = new Match3SolverResult { RepoId = DataSetManager.DataSetManager.GetPostfix(), LevelIndex = level };
        var end = PlayLevel(row);
        row.CustomEndResult = (int)end;
        SolverManager.Instance.OnLevelFinished(end == Match3GameEndReason.WIN, row);
    }

    /// <summary>A level that is missing or broken has its row, too, and the run goes on.</summary>
    Match3GameEndReason PlayLevel(Match3SolverResult row)
    {
        // Without level settings the last level is 0, so every number ends here as invalid.
        if (level < 1 || level > GetLastLevelIndex()) return Match3GameEndReason.INVALID_SOLVER;
        try
        {
            var isWon = Enumerable.Range(0, LevelLoader.PhasePerLevel).All(phase => PlayPhase(phase, row));
            return isWon ? Match3GameEndReason.WIN : Match3GameEndReason.MOVE;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return Match3GameEndReason.INVALID_SOLVER;
        }
    }

    bool PlayPhase(int phase, Match3SolverResult row)
    {
        var solver = new Tessaro.Solver(new CarefulPlayer());
        // The loader is given the level counted from 0.
        var played = solver.Solve(LevelLoader.GetLevel(LevelLoader.GetLevelIndex(level - 1, phase)));
        var left = solver.Controller.Tiles.Select(tile => tile.Piece).OfType<NormalPiece>();
        var needed = played.tileIndices.Count + solver.Controller.GetRemainMove() - solver.Controller.Memory.Count;
        // Cut down to a whole number: 41 needed moves at 1.5 allow 61. A phase cleared in 62 still
        // counts as lost, and the row gets 61 used moves.
        var allowed = (int)(needed * SolverManager.Instance.SolverSetting!.allowedMoveMultiplier);
        row.InitialMoveCount += needed;
        row.UsedMoveCount += Math.Min(played.tileIndices.Count, allowed);
        // Column first: with a width of 8, tile 19 becomes (3, 2).
        row.MoveCoordinates.AddRange(played.tileIndices.Take(allowed).Select(tile => (tile % Constants.Width, tile / Constants.Width)));
        // Each phase replaces this, so the row ends with the last phase played.
        row.LeftEntities = left.CountBy(piece => piece.Color).Select(color => (color.Key.ToString(), color.Value));
        return played.gameResult == GameResult.Clear && played.tileIndices.Count <= allowed;
    }
}
