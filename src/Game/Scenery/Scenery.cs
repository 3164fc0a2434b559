using System.Numerics;

namespace Tessaro;

/// <summary>What may stand by itself on the closed cells above the board.</summary>
public static class Scenery
{
    static readonly string[] Tall = ["tree-a", "tree-b", "tree-pink"];

    public static Func<Node>[] Trees(Theme theme) => Of(theme, Tall);
    public static Func<Node>[] SpecialPieces(Theme theme) => Of(theme, ["stone", "bush", "lamp"]);
    public static Func<Node>[] HardPieces(Theme theme) => Of(theme, Tall);

    /// <summary>Flat, so trees at its shore are drawn over it.</summary>
    public static Node BigPiece() => Kit.Box(150, 100, Flat(Kit.Art("pond", 0.88f)));

    static Node Flat(Node node)
    {
        node.LocalPosition = new Vector3(0, 0, 4);
        return node;
    }

    static Func<Node>[] Of(Theme theme, string[] names) => [.. names.Select(name => (Func<Node>)(() => Plants.Build(name, theme.themeType)))];
}
