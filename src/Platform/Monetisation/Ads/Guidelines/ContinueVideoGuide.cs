/*
 * Weighs the level, the tries on it and the last continues to say whether a video is offered. The
 * game reports what happens in order: OnLevelStartWithoutContinue clears the counts of the play,
 * OnEnterContinuePopup counts the try, OnShowVideo must come before OnContinueWithVideo, and
 * CanShowVideo reads what they left. Counts of the play live in the run's state, while the level,
 * its tries and the last continues go to stored settings.
 */
using KestromModule.Recorder;
using KestromPlatform.Store;
using Pexmora.Promotion;

namespace KestromPlatform.Promotion.Guidelines;

/// <summary>Decides when a video may buy a continue: rarely enough that coins keep their worth.</summary>
public static class ContinueVideoGuide
{
    public const string CurrentLevelKey = "PromotionGuidelines_ContinueVideoGuide_CurrentLevel";
    public const string CurrentLevelContinueTryCountKey = "PromotionGuidelines_ContinueVideoGuide_CurrentLevelContinueTryCount";
    public const string LastLevelContinueWithCoinKey = "PromotionGuidelines_ContinueVideoGuide_LastLevelContinueWithCoin";
    public const string LastLevelShownVideoKey = "PromotionGuidelines_ContinueVideoGuide_LastLevelShownVideo";
    public const string LastTimeShownVideoKey = "PromotionGuidelines_ContinueVideoGuide_LastTimeShownVideo";

    const int FirstLevel = 19;
    static readonly TimeSpan Pause = TimeSpan.FromMinutes(5);

    /// <summary>Of the current play.</summary>
    sealed class State
    {
        public int EnterCount, VideoCount;
        public bool HasContinuedWithVideo;
    }

    static readonly PrefsRecorder Recorder = new();

    static State My => Run.Get<State>();

    public static int ContinuePopupEnterCountOnThisPlay => My.EnterCount;
    public static int ContinueCountWithVideoOnThisPlay => My.VideoCount;
    /// <summary>
    /// On the second popup, after one video, this gives continue_2_2: the popups so far, then the
    /// number of the video to come.
    /// </summary>
    public static string ChanceInfoZone => $"continue_{My.EnterCount}_{My.VideoCount + 1}";

    public static int CurrentLevel { get => SettingsStore.GetInt(CurrentLevelKey, -1); private set => SettingsStore.SetInt(CurrentLevelKey, value); }

    /// <summary>Plays of this level that came to the question whether to continue.</summary>
    public static int CurrentLevelContinueTryCount
    {
        get => SettingsStore.GetInt(CurrentLevelContinueTryCountKey);
        private set => SettingsStore.SetInt(CurrentLevelContinueTryCountKey, value);
    }

    static int LastLevelContinueWithCoin => SettingsStore.GetInt(LastLevelContinueWithCoinKey, -1);
    static int LastLevelShownVideo => SettingsStore.GetInt(LastLevelShownVideoKey, -1);
    static DateTime LastTimeShownVideo => Recorder.Get(LastTimeShownVideoKey, DateTime.MinValue);

    public static void OnLevelStartWithoutContinue(int levelIndex)
    {
        (My.EnterCount, My.VideoCount, My.HasContinuedWithVideo) = (0, 0, false);
        // Playing the same level again keeps its try count; a different level starts again from 0.
        if (levelIndex == CurrentLevel) return;
        (CurrentLevel, CurrentLevelContinueTryCount) = (levelIndex, 0);
        SettingsStore.Save();
    }

    public static void OnEnterContinuePopup()
    {
        // Only the first popup of a play counts as a try, however often the question returns.
        if (++My.EnterCount != 1) return;
        CurrentLevelContinueTryCount++;
        SettingsStore.Save();
    }

    public static void OnShowVideo() => My.VideoCount++;

    public static void OnContinueWithCoin()
    {
        if (LastLevelContinueWithCoin == CurrentLevel) return;
        SettingsStore.SetInt(LastLevelContinueWithCoinKey, CurrentLevel);
        SettingsStore.Save();
    }

    public static void OnContinueWithVideo()
    {
        // Without a video counted by OnShowVideo in this play, nothing is recorded.
        if (My.VideoCount == 0) return;
        My.HasContinuedWithVideo = true;
        Recorder.Set(LastTimeShownVideoKey, ClientTime.GetLocalTime());
        SettingsStore.SetInt(LastLevelShownVideoKey, CurrentLevel);
        SettingsStore.Save();
    }

    /// <summary>
    /// The first reason that fits wins, so the order matters. The level check also comes before the
    /// coin check, where both levels are -1 while nothing is stored. The pause holds only from the
    /// second try on, and only on the level of the last video: after a video at 12:00, try 2 is
    /// refused at 12:04 and allowed at 12:05.
    /// </summary>
    public static ContinueVideoStatus CanShowVideo() =>
        AdManager.Instance?.IsPossibleToShowVideo() != true ? ContinueVideoStatus.NotInitialized
        : Tobrin.IsRich ? ContinueVideoStatus.IsPurchasedUser
        : CurrentLevel < FirstLevel ? ContinueVideoStatus.BeforeUnlockLevel
        : My.HasContinuedWithVideo ? ContinueVideoStatus.ContinuedWithVideo
        : CurrentLevel == LastLevelContinueWithCoin ? ContinueVideoStatus.ContinuedWithCoin
        : IsPassTryCount(CurrentLevelContinueTryCount) ? ContinueVideoStatus.PassThisTry
        : CurrentLevelContinueTryCount == 1 || CurrentLevel != LastLevelShownVideo ? ContinueVideoStatus.CanShow
        : ClientTime.GetLocalTime() - LastTimeShownVideo < Pause ? ContinueVideoStatus.LastContinuedIn5Minute
        : ContinueVideoStatus.CanShow;

    /// <summary>Those who fail so often are to think of their coins now and then.</summary>
    public static bool IsPassTryCount(int tryCount) => tryCount is 5 or 9 or 13 or 17;
}
