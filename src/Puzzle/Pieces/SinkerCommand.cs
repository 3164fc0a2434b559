using Tessaro.UndoSystem;

namespace Tessaro;

/// <summary>One drive of a truck.</summary>
public sealed class SinkerCommand(Controller controller, SinkerPiece sinker, Tile tile, Tile destTile, int distance)
    : Command<Entity?>(
        () => sinker.Do(controller, tile, destTile, distance),
        _ => sinker.Undo(controller, tile, destTile),
        param: null,
        triggeredByPrev: true);
