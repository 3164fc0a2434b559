using KestromModule.Ombrel;
using Pages;
using Tessaro;
using Tessaro.LevelEditor;

namespace Fennoway.Tests.Game;

/// <summary>The level editor as its window shows it, with a few levels of its own to work on.</summary>
sealed class EditedLevels : TestHost
{
    readonly TestFolder folder = new();

    /// <summary>The boards become the files 1, 2 and so on. One that begins with a brace is the text of its file.</summary>
    public EditedLevels(params string[] boards) : this(null, boards) { }

    /// <summary>With a folder that is kept from one start to the next.</summary>
    public EditedLevels(TestFolder? data, params string[] boards) : base(data?.Path)
    {
        foreach (var entry in new DirectoryInfo(Resources.Folder).GetFileSystemInfos())
            if (entry.Name != "levels") File.CreateSymbolicLink(Path.Combine(folder.Path, entry.Name), entry.FullName);
        Directory.CreateDirectory(Path.GetDirectoryName(FileOf(1))!);
        File.Copy(Resources.PathOf("levels/LevelSettings.json"), Path.Combine(folder.Path, "levels/LevelSettings.json"));
        for (var i = 0; i < boards.Length; i++)
            File.WriteAllText(FileOf(i + 1), boards[i].StartsWith('{') ? boards[i] : LevelFile.Write(new LevelData { level = Board.Level(boards[i]) }));
        Screen.Resize(1200, 900);
        Host.StartEditor(folder.Path);
        WaitForPage();
    }

    public EditInspector Inspector => Scene.First<EditInspector>()!;
    public Level Level => Inspector.Controller!.CurrentLevel!;
    public string Report => Scene.First<EditPanel>()!.Report;
    EditTool Palette => Scene.First<EditTool>()!;

    public string FileOf(int number) => Path.Combine(folder.Path, $"levels/MASTER/000_NORMAL/000_NORMAL/{number}.json");

    public void WaitForPage() => Until(() => !PageManager.IsChanging && PageManager.CurrentPage is EditPage { IsLoaded: true });

    public Node At(int x, int y) => Scene.First<EditView>()!.EditTileViews[x + 8 * y].Node;

    /// <summary>The number counts the tools in the order of the palette.</summary>
    public void Choose(EntityIndex kind, int number = 0) =>
        this.Tap(Palette.Node.AllBelow<ToolEntityView>().Where(tool => tool.Entity.Index == kind).ElementAt(number).Node);

    public void ChooseTile(bool isOpened) => this.Tap(Palette.Node.AllBelow<ToolTileView>().First(tool => tool.Tile.IsOpened == isOpened).Node);

    public void Click(string button) => this.Tap(Scene.First<EditPanel>()!.Node.AllBelow<Button>().First(b => b.Node.Name == button).Node);

    /// <summary>From one tile to another with a button held.</summary>
    public void Stroke(string button, (int X, int Y) from, (int X, int Y) to)
    {
        this.Move(At(from.X, from.Y).Middle(), finger: 0);
        if (button == "MouseRight") InputQueue.KeyDown(button);
        else InputQueue.PointerDown(0, Screen.ToWindow(At(from.X, from.Y).Middle()));
        Step();
        this.Move(At(to.X, to.Y).Middle(), finger: 0);
        if (button == "MouseRight") InputQueue.KeyUp(button);
        else InputQueue.PointerUp(0, Screen.ToWindow(At(to.X, to.Y).Middle()));
        Step();
    }

    public void Paint(int x, int y) => Stroke("MouseLeft", (x, y), (x, y));
    public void Clear(int x, int y) => Stroke("MouseRight", (x, y), (x, y));

    /// <summary>Plays the level to its end, and comes back.</summary>
    public void Play(Action? first = null, Action? last = null)
    {
        Click("PLAY");
        Until(() => !PageManager.IsChanging && PageManager.CurrentPage is PlayPage && !KestromModule.Core.ScreenMultiLock.IsLock);
        first?.Invoke();
        var rules = ((PlayPage)PageManager.CurrentPage!).Controller!;
        foreach (var tile in rules.ActiveTiles.ToArray()) rules.Input(tile.Index);
        last?.Invoke();
        WaitForPage();
    }

    public void Expect(string board)
    {
        var expected = Board.Level(board);
        (expected.colorCandidates, expected.isHard) = (Level.colorCandidates, Level.isHard);
        Assert.Equal(LevelFile.Write(new LevelData { level = expected }), LevelFile.Write(new LevelData { level = Level }));
        Assert.Empty(Failures);
    }

    public override void Dispose()
    {
        base.Dispose();
        folder.Dispose();
    }
}
