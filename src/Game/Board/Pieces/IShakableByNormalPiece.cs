namespace Tessaro;

/// Is bumped by a neighbour that cannot leave.
public interface IShakableByNormalPiece { void Shake(Direction direction); }
