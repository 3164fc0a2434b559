namespace KestromModule.Ombrel;

/// <summary>A popup's own backdrop, where it has one.</summary>
static class PopupCurtain
{
    public static void FadeIn(Image? curtain, float alpha, float seconds)
    {
        if (curtain == null) return;
        curtain.Color = Color.Black.Fade(0);
        curtain.ColorTo(Color.Black.Fade(alpha), seconds);
    }
}
