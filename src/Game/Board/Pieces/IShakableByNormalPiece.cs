namespace Tessaro;

/// <summary>Is bumped by a neighbour that cannot leave.</summary>
public interface IShakableByNormalPiece { void Shake(Direction direction); }
