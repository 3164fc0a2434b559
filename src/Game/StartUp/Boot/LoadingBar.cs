namespace Fennoway.Game;

/// <summary>Fills while the services start, and hurries when they have: it is to reach its end before it goes.</summary>
public sealed class LoadingBar : Component
{
    const float PerSecond = 6, PerSecondAtLast = 20;

    ProgressBar bar = null!;

    public static Node Build()
    {
        var bar = Kit.Progress(500, 50, Tone.Yellow).At(0, 130, Side.Bottom);
        return bar.Node.Add<LoadingBar>(loading => loading.bar = bar);
    }

    static float Reached => Director.IsDirectorInitialized ? 1 : Platform.IsInitialized ? 0.7f : 0.35f;

    protected override void EachFrame()
    {
        var pace = Director.IsDirectorInitialized ? PerSecondAtLast : PerSecond;
        bar.Share += (Reached - bar.Share) * MathF.Min(1, pace * Frame.UnscaledDelta);
    }
}
