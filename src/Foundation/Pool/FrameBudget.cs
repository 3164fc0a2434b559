namespace KestromModule.PexoPool;

/// <summary>Spreads work over frames: rests once the work has taken as long as a frame may.</summary>
sealed class FrameBudget(int frameRate, int delayFrame)
{
    readonly int milliseconds = MillisecondsOf(frameRate < 0 ? Frame.Rate : frameRate);
    readonly RealWatch watch = new();

    static int MillisecondsOf(int rate) => rate == 0 ? 0 : 1000 / rate;

    /// <summary>Goes on at once while there is time left.</summary>
    public async Task Rest()
    {
        if (watch.Milliseconds <= milliseconds) return;
        for (var i = 0; i < delayFrame; i++) await Frame.Next();
        watch.Restart();
    }
}
