using System.Numerics;

namespace KestromModule.Utility;

/// <summary>A box along the axes of the world, by its middle and half its size.</summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Extents);
