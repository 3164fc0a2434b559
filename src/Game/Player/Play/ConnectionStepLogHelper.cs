using KestromModule.Utility;
using KestromPlatform.AnalyticsBase;
using Record;

namespace Utility;

/// <summary>Tells how far a new player comes: each step from the first start to their twentieth level.</summary>
public static class ConnectionStepLogHelper
{
    const int SendLogMaxLevel = 20;

    sealed class State { public int ConnectionLogCount = 1; }

    /// <summary>Players of older versions are no new ones.</summary>
    static readonly SemanticVersion SendLOGVersion = new("24.0404.00");

    public static void SendSessionStart() => SendConnectionLog("session_start");
    public static void SendTosAgreeStart() => SendConnectionLog("tos_agreed_start");
    public static void SendTosAgreeEnd() => SendConnectionLog("tos_agreed_end");
    public static void SendCmpEnd() => SendConnectionLog("cmp_end");
    public static void SendAttEnd() => SendConnectionLog("att_end");
    public static void SendNotificationAgreeStart() => SendConnectionLog("noti_start");
    public static void SendLoadComplete() => SendConnectionLog("loadcompletetime");
    public static void SendEnterMain(int level) => SendConnectionLog($"enter_main_lv_{level}");
    public static void SendEnterLevel(int stage) => SendConnectionLog($"enter_lv_{stage}");
    public static void SendClearLevel(int stage) => SendConnectionLog($"clear_lv_{stage}");
    public static void SendFailLevel(int stage) => SendConnectionLog($"fail_lv_{stage}");
    public static void SendPlaySceneTutorial(int level) => SendConnectionLog($"tuto_{level}");
    public static void SendEnterTabShop() => SendConnectionLog("enter_shop");
    public static void SendEnterTabLeaderboard() => SendConnectionLog("enter_leaderboard");
    public static void SendEnterRaceOpenPopup() => SendConnectionLog("enter_raceopenpopup");
    public static void SendEnterRaceProgressPopup() => SendConnectionLog("enter_raceprogresspopup");
    public static void SendInterstitialStart(int level) => SendConnectionLog($"interstitial_start_{level}");
    public static void SendInterstitialEnd(int level) => SendConnectionLog($"interstitial_end_{level}");
    public static void SendExitGame() => SendConnectionLog("exit_game");

    /// <summary>The game goes on whatever happens here: some steps are taken while it starts.</summary>
    static void SendConnectionLog(string step)
    {
        try
        {
            if (PlayerInfo.HighestClearedLevelIndex >= SendLogMaxLevel || new SemanticVersion(Profile.InstallVersion) < SendLOGVersion) return;
            var my = Run.Get<State>();
            AnalyticsHelper.LogEvent("connection_step", step, (float)Clock.RealSeconds, my.ConnectionLogCount);
            my.ConnectionLogCount++;
        }
        catch (Exception e)
        {
            Debugger.Assert(false, "Error on Send Connection Log! " + e.GetType().Name);
        }
    }
}
