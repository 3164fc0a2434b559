namespace Fennoway.Game;

/// What the finger does, and where.
public sealed record FingerStep(Node target, FingerAnimType animType);
