namespace PagePopupSystem;

/// <summary>A curtain over everything.</summary>
public sealed class FadeTransition : Component
{
    const int AboveEverything = 10000;

    Image curtain = null!;

    /// <summary>A fade is running.</summary>
    public bool OnAnimation { get; private set; }
    /// <summary>The screen is covered.</summary>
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

    /// <summary>The latest one wins.</summary>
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
