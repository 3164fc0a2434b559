namespace PagePopupSystem;

/// A curtain over everything.
public sealed class FadeTransition : Component
{
    const int AboveEverything = 10000;

    Image curtain = null!;

    /// A fade is running.
    public bool OnAnimation { get; private set; }
    /// The screen is covered.
    public bool IsFadeOut { get; private set; }

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<Canvas>(canvas => canvas.Order = AboveEverything);
        root.Add<FadeTransition>(fade => fade.curtain = Kit.Cover(root, "Curtain", Kit.Ink.Fade(0)));
        return root;
    }

    public Task FadeOut() => FadeAsync(isOut: true, 0.5f);
    public Task FadeIn() => FadeAsync(isOut: false, 0.66f);

    /// The latest one wins.
    async Task FadeAsync(bool isOut, float seconds)
    {
        Tween.Kill(this);
        OnAnimation = curtain.Catches = true;
        await curtain.FadeTo(isOut ? 1 : 0, seconds, Ease.OutSine).Named(this).OnComplete(() =>
        {
            OnAnimation = false;
            // Uncovered, it must not keep the taps.
            IsFadeOut = curtain.Catches = isOut;
        });
    }
}
