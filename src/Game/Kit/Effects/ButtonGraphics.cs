namespace KestromModule;

/// <summary>A button whose state tints everything on it. Nothing uses it yet.</summary>
public sealed class ButtonGraphics : Button
{
    Graphic[]? graphics;

    protected override void ShowState(ControlState state, bool atOnce)
    {
        if (Colors is not { } colors) return;
        graphics ??= [.. ((Graphic ?? Node.Get<Graphic>())?.Node ?? Node).AllBelow<Graphic>()];
        foreach (var graphic in graphics) graphic.FadeTint(colors.Of(state), atOnce ? 0 : colors.FadeSeconds);
    }
}
