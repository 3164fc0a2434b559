namespace Tessaro;

/// What a quarter of a closed cell is, seen from the open cells around it.
public enum TilePart { None, Center, Corner, Incorner, Edge }
