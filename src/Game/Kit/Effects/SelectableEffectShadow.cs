using System.Collections;

namespace KestromModule;

/// <summary>Flattens the shadows of a pressed button and lets them grow back, so that it looks pushed in. Nothing uses it yet.</summary>
public sealed class SelectableEffectShadow : Component, IPointerEnter, IPointerDown, IPointerUp, IPointerExit
{
    const float DefaultSeconds = 0.1f;

    bool hovered, pressed;
    readonly HashSet<Image> upTweens = [], downTweens = [];
    readonly Dictionary<Image, Shadow> baseDistances = [];
    Control? selectableTarget;

    float Seconds => selectableTarget?.Colors?.FadeSeconds ?? DefaultSeconds;
    bool IsHeld => hovered && pressed;

    protected override void WhenCreated()
    {
        selectableTarget = Node.Get<Control>();
        foreach (var image in (selectableTarget?.Graphic?.Node ?? Node).AllBelow<Image>())
            if (image.Shadow is { } shadow) baseDistances[image] = shadow;
    }

    protected override void WhenEnabled()
    {
        upTweens.Clear();
        downTweens.Clear();
        ResetDistance();
    }

    public void ResetDistance()
    {
        foreach (var (image, shadow) in baseDistances) image.Shadow = shadow;
    }

    public void WhenPointerEnter(Pointer pointer) => Change(() => hovered = true, Flatten);
    public void WhenPointerDown(Pointer pointer) => Change(() => pressed = true, Flatten);
    public void WhenPointerUp(Pointer pointer) => Change(() => pressed = false, GrowBack);
    public void WhenPointerExit(Pointer pointer) => Change(() => hovered = false, GrowBack);

    void Change(Action change, Func<Image, IEnumerator> steps)
    {
        change();
        foreach (var image in baseDistances.Keys) StartRoutine(steps(image));
    }

    IEnumerator Flatten(Image image)
    {
        if (!downTweens.Add(image)) yield break;
        var seconds = ShareOf(image) * Seconds;
        for (var elapsed = 0f; image.Shadow is { } now && (now.Right > 0 || now.Down > 0) && IsHeld;)
        {
            elapsed += Frame.Delta;
            SetShare(image, 1 - Part(elapsed, seconds));
            yield return null;
        }
        downTweens.Remove(image);
    }

    IEnumerator GrowBack(Image image)
    {
        if (!upTweens.Add(image)) yield break;
        var (seconds, full) = ((1 - ShareOf(image)) * Seconds, baseDistances[image]);
        for (var elapsed = 0f; image.Shadow is { } now && (now.Right < full.Right || now.Down < full.Down) && !IsHeld;)
        {
            elapsed += Frame.Delta;
            SetShare(image, Part(elapsed, seconds));
            yield return null;
        }
        upTweens.Remove(image);
    }

    static float Part(float elapsed, float seconds) => seconds <= 0 ? 1 : Math.Clamp(elapsed / seconds, 0, 1);

    float ShareOf(Image image)
    {
        var full = baseDistances[image];
        var length = MathF.Sqrt(full.Right * full.Right + full.Down * full.Down);
        return length > 0 && image.Shadow is { } now ? MathF.Sqrt(now.Right * now.Right + now.Down * now.Down) / length : 0;
    }

    void SetShare(Image image, float share)
    {
        var full = baseDistances[image];
        image.Shadow = full with { Right = full.Right * share, Down = full.Down * share };
    }
}
