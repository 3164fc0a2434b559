namespace KestromModule.Ombrel;

/// <summary>Covers the screen with a colour while the pages change. Nothing uses it yet.</summary>
public sealed class FadeTransition(float duration = 1) : IPageTransition
{
    const int AbovePopups = 1000;

    Image? _fadeImage;
    Node? _fadeCanvas;
    Color _fadeColor = Color.Black;

    float Duration { get; } = duration;

    public Color FadeColor
    {
        get => _fadeColor;
        set
        {
            _fadeColor = value;
            Image.Color = value.Fade(Image.Color.A);
        }
    }

    Image Image
    {
        get
        {
            if (_fadeCanvas.OrNull() != null) return _fadeImage!;
            _fadeCanvas = new Node("[FadeTransition]", Scene.Current.Root) { Active = false }.Fill();
            _fadeCanvas.Add<Canvas>(canvas => canvas.Order = AbovePopups);
            return _fadeImage = Kit.Cover(_fadeCanvas, "Image", _fadeColor);
        }
    }

    public Task TransitionOut(IPageHandler outPage) => FadeAsync(0, 1);
    public Task TransitionIn(IPageHandler page) => FadeAsync(1, 0);

    async Task FadeAsync(float from, float to)
    {
        var image = Image;
        var start = Frame.Time;
        image.Color = _fadeColor.Fade(from);
        image.Node.Parent!.Active = true;
        while (image.Color.A != to)
        {
            var share = Duration > 0 ? Math.Clamp((float)(Frame.Time - start) / (Duration / 2), 0, 1) : 1;
            image.Color = _fadeColor.Fade(from + (to - from) * share);
            await Frame.Next();
        }
        image.Node.Parent?.Active = false;
    }
}
