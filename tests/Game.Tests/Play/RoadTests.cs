using Record;

namespace Fennoway.Tests.Game.Play;

public sealed class RoadTests
{
    [Fact]
    public void A_new_player_begins_with_the_first_level_and_goes_on_to_the_next()
    {
        using var game = new PlayedGame();
        for (var phase = 0; phase < 3; phase++) game.PlayPhase();
        game.Expect("PlayPage", "ClearPopup");
        game.Click("NEXT");
        game.Expect("MainPage");
        Assert.Equal(0, PlayerInfo.HighestClearedLevelIndex);

        game.Click("LEVEL 2");
        game.Expect("MainPage", "ReadyPopup");
        game.Click("PLAY");
        game.PlayPhase();
    }
}
