namespace PexoCommon;

/// Has nothing to share yet.
public static class Share
{
    public static void SendFeedback() { }
    public static void ShowPrivacyPolicyNotice() { }
}
