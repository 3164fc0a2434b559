namespace PexoCommon;

/// <summary>Has nothing to share, and nothing uses it yet.</summary>
public static class Share
{
    public static void SendFeedback() { }
    public static void ShowPrivacyPolicyNotice() { }
}
