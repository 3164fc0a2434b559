using KestromModule.Core;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class BoosterTests
{
    const string Karts = """
        r g b
        r g b
        r g b
        """;

    static string Colors(TestGame game) => string.Concat(game.Rules.Tiles.Where(tile => tile.Piece != null).Select(tile => Testing.Board.Letter(tile.Piece!)));

    [Theory]
    [InlineData("r b r b r g g g", 3, "three karts")]
    [InlineData("r r v3", 0, "a garage stays, though its karts go")]
    [InlineData(". . .", 0, "nothing to take")]
    public void The_magnet_carries_off_what_it_took(string row, int taken, string because)
    {
        using var game = TestGame.Playing(row);
        var before = game.Rules.Tiles.Count(tile => tile.Piece is NormalPiece);
        game.Rules.InputAbility(new MagnetAbility(game.Rules));
        game.Until(() => game.View.Node.AllBelow<MagnetAbilityView>().Count > 0);
        Assert.True(ScreenMultiLock.IsLock, because);

        game.Until(() => game.View.Node.AllBelow<MagnetAbilityView>().Count == 0);
        game.Rest();
        Assert.False(ScreenMultiLock.IsLock, because);
        if (taken > 0) Assert.Equal(before - taken, game.Rules.Tiles.Count(tile => tile.Piece is NormalPiece));
        Assert.Empty(game.View.Node.Below<MagnetAbilityView>(withInactive: true)!.Node.AllBelow<EntityView>(withInactive: true));
        Assert.True(game.Rules.UndoHandler.IsEmpty, because);
    }

    [Fact]
    public void The_magnet_lifts_karts_from_where_they_stand()
    {
        using var game = TestGame.Playing("r r r");
        var places = game.View.TileViews[..3].Select(tile => tile.Node.Position.X).ToArray();
        game.Rules.InputAbility(new MagnetAbility(game.Rules));
        game.Until(() => game.View.Node.AllBelow<MagnetAbilityView>().Count > 0);
        game.Steps(60);
        var karts = game.View.Node.Below<MagnetAbilityView>()!.Node.AllBelow<NormalPieceView>();
        Assert.Equal(places, karts.Select(kart => kart.Node.Position.X).Order(), (a, b) => MathF.Abs(a - b) < 0.01f);
    }

    [Fact]
    public void Karts_flicker_and_then_show_their_new_colours()
    {
        using var game = TestGame.Playing(Karts);
        game.Rules.InputAbility(new ShuffleAbility(game.Rules));
        var decided = Colors(game);
        var seen = new HashSet<string>();
        game.Until(() => ScreenLock.IsLock);
        game.Until(() => { seen.Add(Colors(game)); return !ScreenLock.IsLock; });
        Assert.Equal(decided, Colors(game));
        Assert.True(seen.Count > 3);
        game.Steps(20);
        Assert.All(game.View.Node.AllBelow<NormalPieceView>(), view => Assert.Equal(180, MathF.Abs(view.Node.LocalAngles.Z), 0.1f));
    }

    /// <summary>Somebody else's lock, taken meanwhile, has to hold.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_board_that_goes_away_lets_go_of_the_screen_once(bool isDestroyed)
    {
        using var game = TestGame.Playing(Karts);
        game.Rules.InputAbility(new MagnetAbility(game.Rules));
        game.Until(() => game.View.Node.AllBelow<MagnetAbilityView>().Count > 0);
        game.Rules.InputAbility(new ShuffleAbility(game.Rules));
        game.Until(() => ScreenLock.IsLock);
        var decided = Colors(game);

        if (isDestroyed) game.View.Node.DestroyNow();
        else game.View.Node.Active = false;
        Assert.False(ScreenMultiLock.IsLock || ScreenLock.IsLock);

        using var other = new ScreenMultiLock();
        using var another = new ScreenLock();
        game.Steps(240);
        Assert.True(ScreenMultiLock.IsLock && ScreenLock.IsLock);
        Assert.Equal(decided.Order(), Colors(game).Order());
        Assert.Empty(game.Failures);
    }
}
