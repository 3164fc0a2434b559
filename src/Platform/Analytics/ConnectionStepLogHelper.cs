namespace Utility;

/// Tells how far a new player comes. Nobody collects it yet.
public static class ConnectionStepLogHelper
{
    public static void SendSessionStart() { }
    public static void SendTosAgreeStart() { }
    public static void SendTosAgreeEnd() { }
    public static void SendCmpEnd() { }
    public static void SendAttEnd() { }
    public static void SendNotificationAgreeStart() { }
    public static void SendLoadComplete() { }
    public static void SendEnterTabShop() { }
    public static void SendEnterTabLeaderboard() { }
    public static void SendEnterMain(int level) { }
    public static void SendEnterLevel(int stage) { }
    public static void SendClearLevel(int stage) { }
    public static void SendFailLevel(int level) { }
    public static void SendPlaySceneTutorial(int stage) { }
    public static void SendInterstitialStart(int level) { }
    public static void SendInterstitialEnd(int level) { }
    public static void SendEnterRaceOpenPopup() { }
    public static void SendEnterRaceProgressPopup() { }
    public static void SendExitGame() { }
}
