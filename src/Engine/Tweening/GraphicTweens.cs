namespace Fennoway.Engine;

/// <summary>Tweens of what a thing looks like and how loud it is.</summary>
public static class GraphicTweens
{
    public static Tween ColorTo(this Graphic g, Color to, float seconds, Ease ease = Ease.OutQuad)
    {
        Color from = default;
        return new Tween(seconds, () => from = g.Color, t => g.Color = Color.Between(from, to, t), g.Node).With(ease);
    }

    /// <summary>The alpha of one image or text.</summary>
    public static Tween FadeTo(this Graphic g, float alpha, float seconds, Ease ease = Ease.OutQuad) =>
        Number(g.Node, seconds, ease, () => g.Color.A, a => g.Color = g.Color.Fade(a), alpha);

    /// <summary>The alpha of a whole group.</summary>
    public static Tween FadeTo(this Group g, float alpha, float seconds, Ease ease = Ease.OutQuad) =>
        Number(g.Node, seconds, ease, () => g.Alpha, a => g.Alpha = a, alpha);

    public static Tween VolumeTo(this Voice voice, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Number(null, seconds, ease, () => voice.Volume, v => voice.Volume = v, to);

    static Tween Number(Node? target, float seconds, Ease ease, Func<float> read, Action<float> set, float to)
    {
        float from = 0;
        return new Tween(seconds, () => from = read(), t => set(from + (to - from) * t), target).With(ease);
    }
}
