namespace Tessaro;

/// <summary>What a quarter of a closed cell is, seen from the open cells around it.</summary>
public enum TilePart { None, Center, Corner, Incorner, Edge }
