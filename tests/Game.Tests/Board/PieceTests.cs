using KestromModule.Ombrel;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class PieceTests
{
    static string Heard => string.Join(" ", Speaker.Played.Select(voice => voice.Clip));

    [Theory]
    [InlineData(0, 0, "kart_match1", "r.......", "a free kart drives off")]
    [InlineData(1, 1, "kart_match2", "........", "a blocked one refuses")]
    [InlineData(2, 1, "", "........", "under a box nothing answers")]
    [InlineData(3, 0, "kart_match2", "........", "a cone keeps a kart from leaving")]
    [InlineData(4, 0, "kart_match2", "........", "a truck only shows that it cannot go")]
    public void What_a_press_does(int x, int y, string sound, string row, string because)
    {
        using var game = TestGame.Playing("""
            # b r'
            r g b  G t>2 .
            """);
        game.Tap(x, y);
        Assert.True((sound, row) == (Heard, game.Row), $"{because}: {Heard} {game.Row}");
    }

    [Fact]
    public void A_kart_can_be_seen_driving_also_on_the_longest_way()
    {
        using var game = TestGame.Playing("""
            r . . . . . . .
            # # # # # # # .
            . . . . . . . .
            . # # # # # # #
            . . . . . . . .
            # # # # # # # .
            . . . . . . . .
            . # # # # # # #
            . . . . . . . .
            """);
        var kart = game.At(0, 8)!.Node;
        game.Press(kart);
        game.Steps(60);
        Assert.InRange(kart.Position.Y, game.View.GetTileView(0, 2).Node.Position.Y, game.View.GetTileView(0, 7).Node.Position.Y);
        game.Rest();
    }

    [Fact]
    public void Nothing_answers_below_a_popup()
    {
        using var game = TestGame.Playing("r g b");
        PlainPopup.Register("PlainPopup");
        PopupManager.ShowAsync("PlainPopup").Forget();
        game.Steps(60);
        game.Press(0, 0);
        Assert.Equal("", Heard);
    }

    [Fact]
    public void A_refusal_that_a_move_cuts_short_leaves_no_kart_off_its_place()
    {
        using var game = TestGame.Playing("""
            g b
            r b
            """);
        game.Press(0, 1);
        game.Steps(3);
        game.Press(0, 0);
        game.Rest();
        Assert.Equal("r.......", game.Row);
    }

    [Fact]
    public void A_key_that_has_a_way_out_is_collected_and_lowers_the_barriers()
    {
        using var game = TestGame.Playing("""
            g = .
            # * .
            # r b
            """);
        game.Tap(1, 0);
        game.Until(() => game.At(1, 1, Layer.Panel) == null);
        game.Until(() => game.Rules.ActiveTiles.Any(tile => tile.Piece!.Color == ColorIndex.Green), seconds: 3);
        Assert.Contains("remocon_earn tollbar_off", Heard, StringComparison.Ordinal);
        game.Tap(0, 2);
        Assert.Equal("rg......", game.Row);
    }

    [Fact]
    public void A_truck_counts_as_moving_until_it_has_left_the_board()
    {
        using var game = TestGame.Playing("""
            # # # # # # # #
            t>2 . r . . . . .
            . . . . . . . .
            """);
        game.Press(2, 1);
        game.Steps(40);
        Assert.Null(game.At(0, 1));
        Assert.True(game.View.IsAnimation);
        game.Rest();
        Assert.DoesNotContain(game.View.Node.AllBelow<EntityView>(), view => view is SinkerPieceView);
    }

    [Fact]
    public void A_kart_on_its_way_out_of_a_garage_can_be_sent_on()
    {
        using var game = TestGame.Playing("""
            v2
            r
            .
            """);
        game.Press(0, 1);
        game.Steps(5);
        var next = game.At(0, 1)!.Node;
        Assert.NotEqual(0, next.LocalPosition.Length());
        game.Press(next);
        game.Rest();
        Assert.Equal(2, game.Rules.Memory.Count);
    }
}
