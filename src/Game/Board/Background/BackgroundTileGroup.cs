namespace Tessaro;

/// Not there yet: the cells around the board.
public sealed class BackgroundTileGroup : Component
{
    public int index;
    public bool edge;

    public static BackgroundTileGroup Top(int index, bool edge) => Build("Top", index, edge);
    public static BackgroundTileGroup Left(int index, bool edge) => Build("Left", index, edge);
    public static BackgroundTileGroup Right(int index, bool edge) => Build("Right", index, edge);

    static BackgroundTileGroup Build(string name, int index, bool edge) =>
        new Node(name).Add<BackgroundTileGroup>(group => (group.index, group.edge) = (index, edge));

    public void DrawTop(Controller controller, Theme theme) { }
    public void DrawLeft(Controller controller) { }
    public void DrawRight(Controller controller) { }
    public Task PlayEntryBreakerAnimation(int y) => Task.CompletedTask;
}
