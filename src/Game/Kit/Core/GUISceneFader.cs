using System.Collections;

/// <summary>Darkens the whole screen, above everything. Nothing uses it yet.</summary>
public sealed class GUISceneFader : SingletonComponent<GUISceneFader>
{
    const int AboveEverything = 31000;

    Image? cover;

    public Color fadeColor { get; set; } = Color.Black.Fade(0.3f);

    protected override void WhenStarted()
    {
        var root = new Node("Cover", Node).Fill();
        root.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AboveEverything, true));
        cover = root.Add<Image>();
        cover.Color = fadeColor;
    }

    public void FadeIn(float sec) => StartRoutine(Fade(0, sec));
    public void FadeOut(float sec, float alpha) => StartRoutine(Fade(alpha, sec));

    protected override void EachFrame() => cover?.Color = fadeColor;

    IEnumerator Fade(float alpha, float seconds)
    {
        Color from = Color.Black.Fade(fadeColor.A), to = Color.Black.Fade(alpha);
        for (var elapsed = 0f; elapsed < seconds;)
        {
            elapsed += Frame.Delta;
            fadeColor = Color.Between(from, to, Math.Clamp(elapsed / seconds, 0, 1));
            yield return null;
        }
    }
}
