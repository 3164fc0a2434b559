namespace KestromModule.Ombrel;

/// <summary>Hides by switching off its canvases, so that all below them stays as it is. Nothing uses it yet.</summary>
public abstract class CanvasPopupHandler : PopupHandler
{
    List<Canvas>? found;

    protected List<Canvas> canvases => found ??= Node.AllBelow<Canvas>(withInactive: true);

    public override void Show()
    {
        Node.Active = true;
        canvases.ForEach(canvas => canvas.Enabled = true);
    }

    public override void Hide() => canvases.ForEach(canvas => canvas.Enabled = false);
    public override bool IsActivePopup() => IsRunning && canvases is [{ Enabled: true }, ..];
}
