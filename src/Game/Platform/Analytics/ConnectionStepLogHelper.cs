namespace Utility;

/// Tells how far a new player comes.
public static class ConnectionStepLogHelper
{
    public static void SendInterstitialStart(int level) { }
    public static void SendInterstitialEnd(int level) { }
}
