using HeartSystem;
using KestromModule.Ombrel;
using KestromModule.SceneBase;
using Pages;
using Record;
using Tessaro;
using Tessaro.LevelEditor;

namespace Fennoway.Tests.Game;

public sealed class EditorTests
{
    [Fact]
    public void The_left_button_paints_and_the_right_one_clears_also_in_a_quick_stroke()
    {
        using var editor = new EditedLevels("""
            . . . .
            . . . .
            """);
        Assert.True(editor.At(0, 0).Middle().Y < editor.At(0, 1).Middle().Y);
        editor.Choose(EntityIndex.NormalPiece);
        editor.Stroke("MouseLeft", (0, 0), (3, 0));
        editor.Choose(EntityIndex.VisibleCover);
        editor.Paint(1, 0);
        editor.Choose(EntityIndex.NormalPiece, number: 1);
        editor.Paint(0, 1);
        editor.ChooseTile(isOpened: false);
        editor.Paint(3, 1);
        editor.Expect("""
            o . . #
            r R r r
            """);

        editor.Stroke("MouseRight", (1, 0), (2, 0));
        editor.Expect("""
            o . . #
            r . . r
            """);
        Assert.True(EditInspector.IsModified);
    }

    [Fact]
    public void The_right_button_clears_and_does_not_open_the_panel_of_testers()
    {
        using var editor = new EditedLevels("r r r");
        editor.Await(Platform.InitAsync());
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        InputQueue.KeyDown("MouseRight");
        editor.Steps(60);
        Assert.Equal((true, false), (CheatPadManager.Instance.HasCheatPad, CheatPadManager.Instance.IsActive));
    }

    [Fact]
    public void The_editor_has_its_level_and_answers_as_soon_as_it_is_seen()
    {
        using var editor = new TestHost();
        Screen.Resize(1200, 900);
        editor.Host.StartEditor();
        editor.Until(() => Scene.First<ToolEntityView>() != null);
        Assert.NotEmpty(Scene.First<EditView>()!.EditTileViews);
        editor.Tap(Scene.First<ToolEntityView>()!.Node);
        Assert.NotNull(Scene.First<EditTool>()!.CurrentToolView);
        Assert.Empty(editor.Failures);
    }

    [Fact]
    public void The_wheel_counts_the_karts_of_a_garage_and_the_keys_turn_it()
    {
        using var editor = new EditedLevels(". .");
        editor.Choose(EntityIndex.SpawnerPiece);
        editor.Paint(0, 0);
        for (var i = 0; i < 3; i++) editor.Wheel(editor.At(0, 0), 1);
        editor.Wheel(editor.At(0, 0), -1);
        editor.Key("2");
        editor.Expect(">2 .");

        // What is done to the preview is painted from then on.
        var preview = Scene.First<EditTool>()!.CurrentToolView!.Node;
        editor.Move(preview.Middle(), finger: 0);
        editor.Wheel(preview, 1);
        editor.Key("4");
        editor.Paint(1, 0);
        editor.Expect(">2 <1");
    }

    [Fact]
    public void A_truck_makes_room_turns_and_goes_as_a_whole_but_never_leaves_the_board()
    {
        using var editor = new EditedLevels("""
            . . .
            . r .
            . b .
            """);
        editor.Choose(EntityIndex.SinkerPiece);
        editor.Paint(1, 0);
        const string upright = """
            . . .
            . . .
            . t^2 .
            """;
        editor.Expect(upright);

        editor.Key("3");
        editor.Paint(1, 1);
        editor.Expect(upright);

        // Over its far end.
        editor.Key("2");
        editor.Expect(upright.Replace('^', '>'));
        editor.Clear(2, 0);
        editor.Expect("""
            . . .
            . . .
            . . .
            """);
        editor.Paint(1, 11);
        Assert.Empty(editor.Level.tiles[89].entityModels);
    }

    [Theory]
    [InlineData(12, 8, "", "")]
    [InlineData(11, 7, "11", "7")]
    [InlineData(10, 6, "0 11", "0 7")]
    [InlineData(8, 5, "0 1 10 11", "0 6 7")]
    public void A_smaller_board_closes_lines_from_both_sides(int height, int width, string rows, string columns)
    {
        using var editor = new EditedLevels(".");
        editor.Inspector.SetBoardSize(height, width);
        Assert.Equal(rows, string.Join(' ', Closed(tile => tile.Y)));
        Assert.Equal(columns, string.Join(' ', Closed(tile => tile.X)));

        IEnumerable<int> Closed(Func<TileModel, int> line) =>
            editor.Level.tiles.GroupBy(line).Where(tiles => tiles.All(tile => !tile.isOpened)).Select(tiles => tiles.Key).Order();
    }

    [Theory]
    [InlineData("r r r ? ^4", "r", 8, true, true, "")]
    [InlineData("? ? ?", "", 3, false, true, "the level names none to choose from")]
    [InlineData("r r r", "", 3, true, true, "")]
    [InlineData("t>2 r r r", "", 3, true, false, "stands on something else")]
    [InlineData("r r", "", 2, true, true, "Red karts: 2")]
    public void The_check_says_what_is_wrong(string board, string colors, int karts, bool hasColors, bool hasRoom, string says)
    {
        using var editor = new EditedLevels(board);
        editor.Inspector.SetColorCandidates(colors.Select(Testing.Board.Color));
        editor.Step();
        Assert.Equal((karts, hasColors, hasRoom), (editor.Inspector.GemCount, editor.Inspector.CheckValidate(), editor.Inspector.ValidateSinker()));
        if (karts % 3 != 0 && says == "") return;
        editor.Click("Check");
        Assert.Contains(says == "" ? "The board is fair." : says, editor.Report);
    }

    [Fact]
    public void A_new_level_is_saved_under_the_next_free_number_and_read_again()
    {
        using var editor = new EditedLevels("r r r", "b b b", "g g g");
        editor.Click("New");
        editor.Choose(EntityIndex.NormalPiece);
        editor.Stroke("MouseLeft", (0, 0), (2, 0));
        editor.Key("S", "Control");
        Assert.Equal((3, false), (editor.Inspector.LevelIndex, EditInspector.IsModified));
        var saved = File.ReadAllText(editor.FileOf(4));

        editor.Paint(5, 5);
        editor.Click("Reset");
        Assert.NotEqual(saved, LevelFile.Write(new LevelData { level = editor.Level }));
        editor.Step(1);
        editor.Click("Reset");
        Assert.Equal(saved, LevelFile.Write(new LevelData { level = editor.Level }));
        editor.Key("[");
        editor.Expect("g g g");
        editor.Key("]");
        Assert.Equal(saved, LevelFile.Write(new LevelData { level = editor.Level }));
        Assert.Equal(4, Directory.GetFiles(Path.GetDirectoryName(editor.FileOf(1))!).Length);
    }

    [Fact]
    public void What_cannot_be_taken_back_wants_a_second_press_with_nothing_in_between()
    {
        using var editor = new EditedLevels("r # r", "b b b");
        editor.Click("Rows -");
        editor.Expect("r # r");
        editor.Choose(EntityIndex.NormalPiece);
        editor.Paint(3, 0);
        editor.Key("]");
        editor.Paint(4, 0);
        editor.Key("]");
        // Nor is a double press enough.
        editor.Key("]");
        editor.Expect("r # r r r");
        editor.Step(1);
        editor.Key("]");
        editor.Expect("b b b");
    }

    [Fact]
    public void What_was_not_saved_is_there_again_until_it_is_saved_however_the_program_ends()
    {
        using var data = new TestFolder();
        using (var editor = new EditedLevels(data, "r r r"))
        {
            editor.Choose(EntityIndex.NormalPiece);
            editor.Paint(3, 0);
            editor.Host.Close();
        }
        for (var crashes = 0; crashes < 2; crashes++)
        {
            using var next = new EditedLevels(data, "r r r");
            next.Expect("r r r r");
            Assert.True(EditInspector.IsModified);
        }
        using (var other = new EditedLevels(data, "r r r"))
        {
            // Left for a new level, and a crash in the same moment.
            for (var presses = 0; presses < 2; presses++) other.Click("New");
        }
        using (var last = new EditedLevels(data, "r r r"))
        {
            last.Expect("r r r r");
            Assert.Equal(0, last.Inspector.LevelIndex);
            last.Click("Save");
            last.Host.Close();
        }
        using var fresh = new EditedLevels(data, "r r r");
        fresh.Expect("r r r");
    }

    [Theory]
    [InlineData("{\"level\":")]
    [InlineData("{\"level\":null}")]
    [InlineData("{\"level\":{\"tiles\":[],\"colorCandidates\":[]}}")]
    public void A_damaged_file_is_named_and_left_alone(string text)
    {
        using var editor = new EditedLevels("r r r", text);
        editor.Key("]");
        Assert.Contains("2.json can't be read", editor.Report);
        editor.Key("S", "Control");
        Assert.Equal(text, File.ReadAllText(editor.FileOf(2)));
        editor.Expect("r r r");
    }

    [Fact]
    public void When_the_last_level_is_damaged_the_editor_begins_with_a_new_one()
    {
        using var editor = new EditedLevels("{", "r r r");
        Assert.Contains("1.json can't be read", editor.Report);
        editor.Key("S", "Control");
        Assert.Equal("{", File.ReadAllText(editor.FileOf(1)));
        Assert.True(File.Exists(editor.FileOf(3)));
    }

    [Fact]
    public void A_level_is_played_as_it_stands_costs_nothing_and_comes_back()
    {
        using var editor = new EditedLevels("r r");
        editor.Await(Platform.InitAsync());
        Profile.SetUserLv(Profile.ENABLE_CHEAT);
        editor.Choose(EntityIndex.NormalPiece);
        editor.Paint(2, 0);
        editor.ChooseTile(isOpened: true);
        editor.Expect("r r r");
        var before = (PlayerInfo.HighestClearedLevelIndex, HeartManager.Instance.GetCurrentHeartCount());
        editor.Play(() => HeartManager.Instance.UseHeart(1));

        editor.Expect("r r r");
        Assert.True(EditInspector.IsModified);
        Assert.Equal(before, (PlayerInfo.HighestClearedLevelIndex, HeartManager.Instance.GetCurrentHeartCount()));
        editor.Click("Reset");
        editor.Step(1);
        editor.Click("Reset");
        editor.Expect("r r");
    }

    [Fact]
    public void A_level_without_open_cells_can_be_tried_out()
    {
        using var editor = new EditedLevels("# #");
        editor.Click("PLAY");
        editor.Until(() => PageManager.CurrentPage is PlayPage && !KestromModule.Core.ScreenMultiLock.IsLock);
        Assert.Empty(editor.Failures);
    }

    [Fact]
    public void Who_wants_to_leave_while_their_level_ends_by_itself_comes_back_once()
    {
        using var editor = new EditedLevels("r r r");
        var pages = 0;
        editor.Play(last: () =>
        {
            GameSceneEvent.OnDidEnter += () => pages++;
            for (var press = 0; press < 100; press++) editor.Key("Escape");
        });
        editor.Steps(300);
        Assert.Equal(1, pages);
        editor.Expect("r r r");
        Assert.False(EditInspector.IsModified);
    }

    [Fact]
    public void A_new_level_that_was_played_is_saved_under_its_own_number()
    {
        using var editor = new EditedLevels("r r r");
        var first = File.ReadAllText(editor.FileOf(1));
        editor.Click("New");
        editor.Choose(EntityIndex.NormalPiece);
        editor.Stroke("MouseLeft", (0, 0), (2, 0));
        editor.Inspector.SetHardLevel(true);
        editor.Play();
        Assert.Equal((1, true, true), (editor.Inspector.LevelIndex, editor.Inspector.IsHardLevel, EditInspector.IsModified));
        editor.Key("S", "Control");
        Assert.Equal(first, File.ReadAllText(editor.FileOf(1)));
        Assert.True(File.Exists(editor.FileOf(2)));
    }

    [Fact]
    public void A_level_that_became_hard_is_not_saved_yet()
    {
        using var editor = new EditedLevels("r r r");
        editor.Inspector.SetHardLevel(true);
        Assert.True(EditInspector.IsModified);
    }

    [Theory]
    [InlineData("MouseLeft", "r . r")]
    [InlineData("MouseRight", "r r .")]
    public void A_click_reaches_one_tile_however_far_the_mouse_has_come_in_that_frame(string button, string left)
    {
        using var editor = new EditedLevels("r r r");
        editor.ChooseTile(isOpened: true);
        var at = Screen.ToWindow(editor.At(button == "MouseLeft" ? 1 : 2, 0).Middle());
        editor.Move(editor.At(5, 0).Middle(), finger: 0);
        InputQueue.PointerMove(0, at);
        if (button == "MouseRight") InputQueue.KeyDown(button);
        else InputQueue.PointerDown(0, at);
        editor.Step();
        editor.Expect(left);
    }

    /// <summary>Without a view: only what is kept counts.</summary>
    [Fact]
    public void Every_level_of_the_game_is_saved_as_it_was_loaded()
    {
        using var host = new TestHost();
        var inspector = host.Root.Add<EditInspector>();
        inspector.Initialize(new EditController(new NoView(), new NoView()));
        LevelLoader.Initialize();
        var levels = LevelLoader.LevelSettings!.maxLevel * LevelLoader.PhasePerLevel;
        using var folder = new TestFolder();
        var assets = Resources.Folder;
        for (var i = 0; i < levels; i++)
        {
            inspector.LoadLevel(i);
            Assert.Equal(i, inspector.LevelIndex);
            Resources.Folder = folder.Path;
            Assert.True(inspector.SaveFile());
            Resources.Folder = assets;
            var file = $"levels/MASTER/000_NORMAL/000_NORMAL/{i + 1}.json";
            Assert.Equal(File.ReadAllBytes(Resources.PathOf(file)), File.ReadAllBytes(Path.Combine(folder.Path, file)));
        }
    }

    sealed class NoView : IEditCtrlForView, IEditCtrlForTool
    {
        public void UpdateBoard(Tile[] tiles) { }
        public void UpdateBoard(Tile tile) { }
        public void ChangeBoardOnTargets(List<Tile> targetTiles) { }
        public Tile? GetCurrentTile() => null;
    }
}
