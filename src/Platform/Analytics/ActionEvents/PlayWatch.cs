using KestromPlatform.Base;

namespace KestromPlatform.AnalyticsBase;

/// <summary>How long the game has been played. What a run adds is kept whenever the player leaves it.</summary>
sealed class PlayWatch : IApplicationEventListener
{
    readonly string key;
    readonly RealWatch stopwatch = new();

    public PlayWatch(string key)
    {
        this.key = key;
        ApplicationEventHelper.AddListener(this);
    }

    public int callbackOrder => 0;
    public float Seconds => SettingsStore.GetFloat(key) + (float)stopwatch.Elapsed.TotalSeconds;

    public void OnFocusChanged(bool focused) { }
    /// <summary>The game's own way out knows no pause before the end.</summary>
    public void OnQuitting() => OnPauseChanged(paused: true);

    public void OnPauseChanged(bool paused)
    {
        if (paused) SettingsStore.SetFloat(key, Seconds);
        stopwatch.Restart();
        if (paused) stopwatch.Stop();
    }
}
