using System.Numerics;

namespace KestromModule.Core;

/// <summary>Lies over the whole screen and keeps every touch from it; may darken it and tell why.</summary>
public sealed class IndicatorWithMessage : Component, IPointerDown
{
    const int Order = 30000;

    sealed class State { public IndicatorWithMessage? Instance; }

    Image curtain = null!;
    Label message = null!;
    Node indicator = null!;
    /// <summary>What is seen. It fades away after the touches are free again.</summary>
    Group look = null!;
    bool isSeen, isDark, isBehindQuestion;

    public static Node Build()
    {
        var touches = new Node("Touches").Fill();
        Kit.Cover(touches, "Cover", Color.Clear);
        // Pieces of the board are pressed through the interface: only something nearer to the viewer stops that.
        new Node("Box", touches) { LocalPosition = new Vector3(0, 0, -10000) }.Fill().Add<Collider>();
        var overlay = touches.Add<IndicatorWithMessage>();
        var root = new Node().Fill().Holds(touches, overlay.BuildLook());
        root.Add<Canvas>(canvas => canvas.Order = Order);
        return root;
    }

    Node BuildLook()
    {
        look = new Node("Look") { Active = false }.Fill().Add<Group>();
        (look.Catches, look.Alpha) = (false, 0);
        curtain = Kit.Dim(look);
        indicator = Kit.Spinner(look);
        message = Kit.Notice(look, "Message");
        message.Node.Anchored = new Vector2(0, -72);
        return look;
    }

    /// <summary>The one that `ScreenLock` shows.</summary>
    static IndicatorWithMessage Instance => Run.Get<State>().Instance ??= Create();

    /// <summary>Hidden: seen or not, it would keep every touch.</summary>
    internal static IndicatorWithMessage Create()
    {
        var overlay = Resources.Build(nameof(IndicatorWithMessage), Scene.Kept.Root)!.Below<IndicatorWithMessage>()!;
        overlay.HideInternal();
        return overlay;
    }

    public static string Text { get => Instance.InternalText; set => Instance.InternalText = value; }

    public static void Initialize() => _ = Instance;
    public static void Show(bool enableCurtain, string message, bool enableIndicator) => Instance.ShowInternal(enableCurtain, message, enableIndicator);
    public static void Hide() => Instance.HideInternal();

    /// <summary>While somebody asks in front of it, nothing turns behind the question. The touches stay off.</summary>
    public static bool IsBehindQuestion
    {
        set
        {
            Instance.isBehindQuestion = value;
            Instance.Fade();
        }
    }

    public string InternalText { get => message.Text; set => message.Text = value; }

    /// <summary>A message is seen on a dark screen only, and a dark screen always shows that something goes on.</summary>
    public void ShowInternal(bool enableCurtain, string showMessage, bool enableIndicator)
    {
        (Node.Active, isSeen, isDark) = (true, enableCurtain || enableIndicator, enableCurtain);
        InternalText = enableCurtain ? showMessage : "";
        Fade();
    }

    public void HideInternal()
    {
        Node.Active = false;
        Fade();
    }

    /// <summary>One that is seen says by itself that the player has to wait.</summary>
    public void WhenPointerDown(Pointer pointer)
    {
        if (!isSeen) EarlyPress.Hear(pointer);
    }

    void Fade()
    {
        if (Node.Active && isSeen && !isBehindQuestion) FadeIn();
        else FadeOut();
    }

    /// <summary>So slowly at first that a short wait is not seen.</summary>
    void FadeIn()
    {
        look.Node.Active = true;
        curtain.Node.Active = isDark;
        Tween.Kill(look.Node);
        look.FadeTo(1, 0.3f, Ease.InQuad).Unscaled();
    }

    void FadeOut()
    {
        if (!look.Node.Active) return;
        Tween.Kill(look.Node);
        look.FadeTo(0, 0.2f).Unscaled().OnComplete(() => look.Node.Active = false);
    }
}
