namespace Fennoway.Game;

/// The road of levels won in a row, on the ready popup: 576 wide and 300 high with its heading. It is not built yet.
public sealed class WinstreakHandler : Component
{
    public static Node Build()
    {
        var root = Kit.Box(576, 300);
        root.Add<WinstreakHandler>();
        return root;
    }
}
