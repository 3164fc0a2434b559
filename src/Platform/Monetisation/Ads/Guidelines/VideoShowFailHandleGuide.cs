using Pexmora.Promotion;

namespace KestromPlatform.Promotion.Guidelines;

/// Counts the videos that could not be shown. There are no videos yet.
public static class VideoShowFailHandleGuide
{
    public static void RecordVideoShowResult(Video.Result result, string zone) { }
    public static void ResetFailCount() { }
}
