/*
 * Carries one ad unit from load to close. Load asks films for an ad, and the answers come back
 * through Told: Receive moves each report to the main thread and Hear turns it into state.
 * ShowAsync makes a fresh end for each showing, starts the ad and waits until Hear or End sets
 * that answer, then counts the ad as used and plans the next load. Zone, ShownAt and the other
 * facts of a showing stay readable until the next one starts.
 */
using KestromPlatform.AnalyticsBase;

namespace Pexmora.Promotion;

/// <summary>What the mediation's videos and interstitials have in common. An ad is loaded ahead, and again whenever that fails or one was shown;
/// a device with little memory loads it only when it is to be shown. The game is silent meanwhile.</summary>
sealed class MaxUnit
{
    readonly string tag, key;
    readonly AdFilms films;
    readonly AdManager.AdType type;

    /// <summary>
    /// Null until the first showing; afterwards it keeps the last answer, already set, which is why
    /// IsShowing asks for IsSet and not only for null.
    /// </summary>
    Answer<MaxEnd>? end;
    Action<bool>? onLoaded;
    Action? onShown;
    string network = "Applovin";
    int failures;
    bool isLoaded;

    public MaxUnit(string tag, AdFilms films, string key, AdManager.AdType type)
    {
        (this.tag, this.films, this.key, this.type) = (tag, films, key, type);
        films.Told += Receive;
    }

    /// <summary>Seconds until it tries again, after so many failures.</summary>
    public required Func<int, float> RetryAfter { get; init; }
    /// <summary>Seconds from the end of one ad until the next is loaded.</summary>
    public float ReloadAfter { get; init; }

    public bool IsLoadable => !isLoaded;
    public bool IsReady => films.IsReady(key);
    public bool IsShowing => end is { IsSet: false };
    public string Network { get => network == "" ? "unknown" : network; set => network = value; }

    // Of the latest showing.
    public string Zone { get; private set; } = "";
    public bool IsClicked { get; private set; }
    public double ShownAt { get; private set; }
    public double HiddenAt { get; private set; }
    public double? RewardedAt { get; private set; }

    /// <summary>
    /// Decides two things together: whether LoadLater plans anything, and whether WaitAsync gives
    /// up at once or loads on demand.
    /// </summary>
    static bool LoadsAhead => AdManager.AdAllowedStatus == AdManager.AdAllowedType.ALL;

    public bool IsLoaded
    {
        get
        {
            // The flag only remembers the last report, so films is asked as well whether the ad
            // can still be shown.
            var answer = isLoaded && IsReady;
            Debugger.Log($"{tag}] IsLoadedImpl() is {answer}");
            return answer;
        }
    }

    public void Load(Action<bool>? callback = null)
    {
        Debugger.Log($"{tag}] Load Called");
        MaxMediationHelper.DoWithInitSafety(() =>
        {
            if (!IsLoadable) return;
            // A load without a callback keeps the former one, so the loads planned by LoadLater
            // still report to whoever asked last. When an ad is already loaded, the line above
            // returns and the new callback is neither kept nor called.
            onLoaded = callback ?? onLoaded;
            films.Load(key);
        });
    }

    /// <summary>No more is heard of it.</summary>
    public void Destroy()
    {
        Debugger.Log($"{tag}] Destroy()");
        films.Told -= Receive;
        isLoaded = false;
    }

    public async Task<MaxEnd> ShowAsync(string zone, Action? whenShown)
    {
        Debugger.Log($"{tag}] Show() {zone}");
        LogImpression("chance", zone);
        // A reason means that no ad came. It returns before the facts of the latest showing are
        // replaced, the sound is touched or a reload is planned.
        if (!IsLoaded && await WaitAsync(zone) is { } reason) return reason;
        var wasSilent = Speaker.IsPaused;
        (Zone, IsClicked, ShownAt, RewardedAt, onShown, end) = (zone, false, Clock.RealSeconds, null, whenShown, new Answer<MaxEnd>());
        try
        {
            Speaker.IsPaused = true;
            films.Show(key);
            return await end.Task;
        }
        finally
        {
            // Puts back what was found, so a game that was silent before the ad stays silent. It
            // also runs when films.Show throws.
            Speaker.IsPaused = wasSilent;
            isLoaded = false;
            LoadLater(ReloadAfter);
        }
    }

    /// <summary>Ends the showing for whoever knows better than the network.</summary>
    public void End() => end?.Set(MaxEnd.Hidden);

    public void LogImpression(string what, string zone) => AnalyticsHelper.LogEvent("impression", what, zone, Network, $"{type}");

    public void LogClick(string adType, string zone)
    {
        if (!IsClicked) return;
        AnalyticsHelper.LogEvent("af_ad_clicked", ANALYTICS_TYPE.APPSFLYER,
            new Dictionary<string, string?> { ["ad_type"] = adType, ["ad_network"] = Network, ["ad_zone"] = zone });
    }

    /// <summary>None when one has come.</summary>
    async Task<MaxEnd?> WaitAsync(string zone)
    {
        if (LoadsAhead)
        {
            LogImpression("fail", zone);
            await Frame.Next();
            return MaxEnd.NotLoaded;
        }
        Load();
        // When time runs out the load itself goes on, and an ad that comes later serves the next
        // showing.
        if (await Frame.Until(() => isLoaded && IsReady, AdManager.RestrictedAdShowingSec)) return null;
        Debugger.Verbose($"{tag}.Show [RestrictedAds] Couldn't show Ads on time. (in {AdManager.RestrictedAdShowingSec} sec)");
        return MaxEnd.TooLate;
    }

    void LoadLater(float seconds)
    {
        if (LoadsAhead) TaskManager.DoSecondsAfter(() => Load(), seconds);
    }

    void Receive(AdReport report) => TaskManager.ExecuteOnMainThread(() => Hear(report));

    void Hear(AdReport report)
    {
        Debugger.Log($"{tag}] OnAd{report.News}Event network:{report.Ad.Network}" + (report.Reason == "" ? "" : $" Code:{report.Code}, Reason:{report.Reason}"));
        switch (report.News)
        {
            case AdNews.Loaded:
                (isLoaded, network, failures) = (true, report.Ad.Network, 0);
                // Called after the fields are set, so a callback that asks IsLoaded sees the new
                // state.
                onLoaded?.Invoke(true);
                break;
            case AdNews.LoadFailed:
                isLoaded = false;
                onLoaded?.Invoke(false);
                // Counts before it asks: the first failure passes 1, the third in a row 3, and a
                // successful load starts again from 0.
                LoadLater(RetryAfter(++failures));
                break;
            case AdNews.Displayed:
                AnalyticsHelper.LogEvent("impression", "delay", Zone, Network, $"{type}", (float)(Clock.RealSeconds - ShownAt));
                onShown?.Invoke();
                break;
            case AdNews.DisplayFailed:
                // The callback runs although nothing was displayed. The finally is needed because
                // ShowAsync would otherwise wait on, with the game silent, if the callback threw.
                try { onShown?.Invoke(); }
                finally { end?.Set(MaxEnd.DisplayFailed); }
                break;
            case AdNews.Clicked:
                IsClicked = true;
                break;
            case AdNews.ReceivedReward:
                RewardedAt = Clock.RealSeconds;
                break;
            case AdNews.Hidden:
                // Set before End, because whoever awaits the showing goes on from there and
                // measures its length with this time.
                HiddenAt = Clock.RealSeconds;
                End();
                break;
        }
    }
}
