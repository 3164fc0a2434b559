namespace KestromPlatform.Promotion.Guidelines;

/// Decides when a video may buy a continue. There are no videos yet.
public static class ContinueVideoGuide
{
    public static int ContinueCountWithVideoOnThisPlay => 0;
    public static string ChanceInfoZone => "continue_1_1";

    public static void OnLevelStartWithoutContinue(int levelIndex) { }
    public static void OnEnterContinuePopup() { }
    public static void OnShowVideo() { }
    public static ContinueVideoStatus CanShowVideo() => ContinueVideoStatus.NotInitialized;
}
