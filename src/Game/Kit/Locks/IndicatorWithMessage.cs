using System.Numerics;

namespace KestromModule.Core;

/// Lies over the whole screen and keeps every touch from it; may darken it and tell why.
public sealed class IndicatorWithMessage : Component
{
    const int Order = 30000;

    sealed class State { public IndicatorWithMessage? Instance; }

    Image curtain = null!;
    Label message = null!;
    Node indicator = null!;

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<Canvas>(canvas => canvas.Order = Order);
        root.Add<IndicatorWithMessage>(overlay =>
        {
            overlay.curtain = Kit.Cover(root, "Curtain", Color.Clear);
            overlay.indicator = Kit.Spinner(root);
            overlay.message = Kit.Notice(root, "Message");
            overlay.message.Node.Anchored = new Vector2(0, -72);
        });
        // Pieces of the board are pressed through the interface: only something nearer to the viewer stops that.
        new Node("Box", root) { LocalPosition = new Vector3(0, 0, -10000) }.Fill().Add<Collider>();
        return root;
    }

    /// The one that `ScreenLock` shows.
    static IndicatorWithMessage Instance => Run.Get<State>().Instance ??= Create();

    /// Hidden: seen or not, it would keep every touch.
    internal static IndicatorWithMessage Create()
    {
        var overlay = Resources.Build(nameof(IndicatorWithMessage), Scene.Kept.Root)!.Get<IndicatorWithMessage>()!;
        overlay.HideInternal();
        return overlay;
    }

    public static string Text { get => Instance.InternalText; set => Instance.InternalText = value; }

    public static void Initialize() => _ = Instance;
    public static void Show(bool enableCurtain, string message, bool enableIndicator) => Instance.ShowInternal(enableCurtain, message, enableIndicator);
    public static void Hide() => Instance.HideInternal();

    public string InternalText { get => message.Text; set => message.Text = value; }

    /// A message is seen on a dark screen only, and a dark screen always shows that something goes on.
    public void ShowInternal(bool enableCurtain, string showMessage, bool enableIndicator)
    {
        Node.Active = true;
        curtain.Color = Color.Black.Fade(enableCurtain ? 0.8f : 0);
        InternalText = enableCurtain ? showMessage : "";
        indicator.Active = enableCurtain || enableIndicator;
    }

    public void HideInternal() => Node.Active = false;
}
