using System.Numerics;

namespace Popups;

/// <summary>Crosses the board for a moment when a hard level begins.</summary>
public sealed class ReadyRibbonHardPopup : BasePopupHandler
{
    Node root = null!;
    Group canvasGroup = null!;

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(ReadyRibbonHardPopup));

    public static Node Build() => Kit.Open<ReadyRibbonHardPopup>(popup =>
    [
        popup.root = Kit.Box(0, 0,
            Kit.Rays(420, Color.Of("#FF7A5C")).At(0, 130),
            Kit.Art("skull", 3, Shade.Tall).At(0, 184),
            Kit.Ribbon("HARD LEVEL", 704, Tone.Red).At(0, 60)).Add<FitsScreen>(fits => fits.Width = 712),
    ]);

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        canvasGroup = root.GetOrAdd<Group>();
        ShowAsync().Forget();
    }

    async Task ShowAsync()
    {
        using (new ScreenMultiLock()) await Cross();
        PopupManager.CloseByName(GetName());
    }

    Sequence Cross()
    {
        canvasGroup.Alpha = 0;
        root.LocalScale = Vector3.Zero;
        _ = root.ScaleTo(1, 0.5f, Ease.OutBack);
        _ = canvasGroup.FadeTo(1, 0.3f, Ease.Linear);
        return new Sequence(root)
            .Pause(1)
            .Append(root.ScaleTo(2.5f, 0.2f, Ease.InSine))
            .Join(canvasGroup.FadeTo(0, 0.2f, Ease.InSine));
    }
}
