using System.Numerics;

namespace KestromModule.Utility;

/// A box along the axes of the world, by its middle and half its size.
public readonly record struct Bounds(Vector3 Center, Vector3 Extents);
