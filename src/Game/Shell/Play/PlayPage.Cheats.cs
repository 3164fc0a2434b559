using KestromModule.CheatPad;
using Record;
using Tessaro;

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
        // There is none before the first level, nor after the last.
        if (highestCleared < -1 || highestCleared >= LevelLoader.LevelSettings?.maxLevel - 1) return;
        PlayerInfo.HighestClearedLevelIndex = highestCleared;
        Param.levelIndex = PlayerInfo.HighestClearedLevelIndex + 1;
        // A hard level has its own.
        SimpleSound.StopBGM();
        CheatStartGame();
    }
}
