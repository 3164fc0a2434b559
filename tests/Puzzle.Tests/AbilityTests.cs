using Tessaro;

namespace Fennoway.Tests.Puzzle;

public class AbilityTests
{
    static string Colours(Play game) => Board.Text(game.Game.Tiles.Select(tile => tile.Piece).OfType<NormalPiece>());

    [Fact]
    public void A_shuffle_mixes_the_colours_and_moves_nothing()
    {
        using var game = new Play("""
            r b' r G r g
            b @  b g b g
            """);
        var before = Colours(game);
        var ability = new ShuffleAbility(game.Game);

        game.Game.InputAbility(ability);
        Assert.NotEqual(before, Colours(game));
        Assert.Equal(before.Order(), Colours(game).Order());
        Assert.Equal("ShuffleAbility", game.Heard);

        ability.Undo();
        Assert.Equal(before, Colours(game));
    }

    [Fact]
    public void The_magnet_frees_a_covered_kart_whatever_else_there_is()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            using var game = new Play(Board.Level("r r r r R b b b"), seed);
            var magnet = new MagnetAbility(game.Game);
            game.Game.InputAbility(magnet);
            Assert.Contains(game.At(4, 0), magnet.TilesToHit);
        }
    }

    [Fact]
    public void The_magnet_leaves_a_colour_that_waits_in_the_row_and_lacks_three()
    {
        for (var seed = 0; seed < 20; seed++)
        {
            using var game = new Play(Board.Level("r r r b b b"), seed);
            game.Game.Input(0);
            game.Game.InputAbility(new MagnetAbility(game.Game));
            Assert.Equal("rr", Colours(game));
        }
    }

    [Fact]
    public void The_magnet_takes_the_colour_of_a_covered_kart_and_its_blows_land_later()
    {
        using var game = new Play("r' R # r b b b");
        int Covers() => game.Game.Tiles.Count(tile => tile.Entities.ContainsKey(Layer.Cover));

        game.Game.InputAbility(new MagnetAbility(game.Game));
        Assert.DoesNotContain('r', Colours(game));
        Assert.Equal(2, Covers());

        game.Wait(0.4);
        Assert.Equal(2, Covers());
        game.Wait(0.2);
        Assert.Equal(0, Covers());
    }

    [Fact]
    public void The_magnet_takes_what_the_board_lacks_from_a_garage()
    {
        using var game = new Play("r >2 . # .", "r");
        var magnet = new MagnetAbility(game.Game);

        game.Game.InputAbility(magnet);

        Assert.Equal([0, 1, 1], magnet.TilesToHit.Select(tile => tile.Index));
        Assert.Equal((0, GameResult.Clear), (game.At(1, 0).Piece!.Durability, game.Result));
    }
}
