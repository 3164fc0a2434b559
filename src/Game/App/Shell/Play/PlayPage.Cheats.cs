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
    public void CheatStartGame() => Restart(Param.levelIndex);

    void CheatLevel(int highestCleared)
    {
        PlayerInfo.HighestClearedLevelIndex = highestCleared;
        Restart(PlayerInfo.HighestClearedLevelIndex + 1);
    }

    void Restart(int levelIndex)
    {
        StartGame(levelIndex, phaseIndex: 0, ignoreAnimation: false);
        AfterStartGameAsync(ignoreMoveAnim: false).Forget();
    }
}
