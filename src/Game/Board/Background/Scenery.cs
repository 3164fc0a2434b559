namespace Tessaro;

/// What stands on closed cells above the board.
public static class Scenery
{
    public static Func<Node>[] Trees(Theme theme) => [Plant("tree-a"), Plant("tree-b"), Plant("tree-pink")];
    public static Func<Node>[] SpecialPieces(Theme theme) => [Plant("bush")];
    public static Func<Node>[] HardPieces(Theme theme) => [Plant("rock"), Plant("cactus"), Plant("tyres")];
    public static Node BigPiece() => Plant("tree-pink")();

    static Func<Node> Plant(string name) => () => Kit.Art(name, 1, Shade.Tall);
}
