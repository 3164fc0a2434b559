using KestromModule.CommonLog;
using Pages;
using Tessaro;

/// What the game reports of plays, offers and spent coins. Nobody collects it yet.
public static class LogHelper
{
    public static void OnStartGame(PlayPageParam param, Controller controller) { }
    public static void OnContinueGame(int addedMoves) { }
    public static void OnPauseGame(GameEndResult result) { }
    public static void OnEndGame(GameEndResult result) { }
    public static void SendUseCoinLog(string where, int count) { }
    public static void CreateChanceLoggerIfNotExist(string zone, How how) { }
    public static void ChanceClassification(string zone, Classification classification, string action) { }
    public static void EndChanceProcessIfExist(string zone, string chanceResult) { }
}
