namespace Fennoway.Game;

/// <summary>What the finger does, and where.</summary>
public sealed record FingerStep(Node target, FingerAnimType animType);
