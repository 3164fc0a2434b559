using KestromModule.CheatPad;
using Record;

namespace Pages;

// For who tests levels.
public sealed partial class PlayPage
{
    [Cheat("FailLevel")]
    public void CheatFail() => Controller?.FailGame();

    [Cheat("ClearPhase")]
    public void CheatClear() => Controller?.ClearGame();

    [Cheat("PrevLevel")]
    public void CheatPrev() => CheatLevel(PlayerInfo.HighestClearedLevelIndex - 1);

    [Cheat("NextLevel")]
    public void CheatNext() => CheatLevel(PlayerInfo.HighestClearedLevelIndex + 1);

    [Cheat("Restart")]
    public void CheatStartGame()
    {
        StartGame(Param.levelIndex, phaseIndex: 0, ignoreAnimation: true);
        AfterStartGameAsync(ignoreMoveAnim: true).Forget();
    }

    void CheatLevel(int highestCleared)
    {
        PlayerInfo.HighestClearedLevelIndex = highestCleared;
        Param.levelIndex = PlayerInfo.HighestClearedLevelIndex + 1;
        // A hard level has its own.
        SimpleSound.StopBGM();
        CheatStartGame();
    }
}
