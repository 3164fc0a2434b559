using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class WholePhaseTests
{
    const string AllKinds = """
        r  r  g  g' b  b
        v3 #  B  R  #  tv2
        .  g  r  b  *  .
        .  =  .  =  .  .
        .  .  g  b  .  g
        r  .  .  .  .  b
        """;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_phase_is_played_to_its_end_and_the_board_shows_what_the_rules_say(int stage)
    {
        using var game = new TestGame(FirstLevel(stage));
        while (NextTap(game) is { } tile) game.Tap(tile.X, tile.Y);
        Assert.True(game.IsOver);
    }

    [Theory]
    [InlineData(1, "every frame")]
    [InlineData(6, "ten times a second")]
    [InlineData(13, "while the last but one still drives")]
    public void Fast_taps_all_count_and_leave_the_board_in_step(int frames, string _)
    {
        foreach (var level in Enumerable.Range(0, 3).Select(FirstLevel).Append(Fennoway.Testing.Board.Level(AllKinds)))
        {
            using var game = new TestGame(level, frames);
            for (var taps = 0; taps < 200 && !game.IsOver; taps++)
            {
                if (NextTap(game) is { } tile) game.Press(tile.X, tile.Y);
                game.Steps(frames - 1);
            }
            game.Rest();
        }
    }

    [Fact]
    public void The_next_phase_begins_while_karts_of_the_last_are_on_their_way()
    {
        using var game = TestGame.Playing("""
            r g b
            r g b
            """);
        game.Press(0, 0);
        game.Press(1, 0);
        game.Steps(3);

        game.Rules.StartGame(FirstLevel(0), isReplay: false);

        game.Rest();
        Assert.Equal("........", game.Row);
    }

    [Fact]
    public void A_board_that_goes_away_holds_nothing_back()
    {
        using var game = TestGame.Playing("""
            r g
            . .
            """);
        var kart = game.Rules.GetTile(0, 1).Piece!;
        game.Press(0, 1);
        game.Steps(3);
        game.Rules.AddExtraMemorySlot();
        Assert.True(kart.IsMoving);

        game.View.Node.DestroyNow();
        game.Steps(5);

        Assert.False(kart.IsMoving);
        Assert.False(game.View.IsAnimation);
        Assert.False(KestromModule.Core.ScreenMultiLock.IsLock);
        Assert.Empty(game.Failures);
    }

    static Level FirstLevel(int phase)
    {
        LevelLoader.Initialize();
        return LevelLoader.GetLevel(phase);
    }

    /// <summary>A free kart of the colour that the row has most of.</summary>
    static Tile? NextTap(TestGame game) => game.IsOver ? null : game.Rules.ActiveTiles
        .Where(tile => tile.Piece is NormalPiece)
        .MaxBy(tile => game.Rules.Memory.Count(piece => piece.Color == tile.Piece!.Color));
}
