namespace Fennoway.Engine;

/// <summary>A soft shadow made from a silhouette. It falls the same way however the picture is turned.</summary>
public readonly record struct Shadow(float Right, float Down, float Blur, Color Color);
