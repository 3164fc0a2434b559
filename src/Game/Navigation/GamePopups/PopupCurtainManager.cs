using System.Collections;
using KestromModule.SceneBase;

namespace Fennoway.Game;

/// <summary>The one curtain. It hangs right behind the top popup and dims everything else.</summary>
public sealed class PopupCurtainManager : SingletonComponent<PopupCurtainManager>
{
    const float fadeInDuration = 0.1f;
    const float fadeOutDuration = 0.1f;
    /// <summary>A night's black: a plain one turns the lawn into mud.</summary>
    static readonly Color Dark = Color.Of("#0A0D21");
    const float Darkness = 0.8f;
    /// <summary>The next popup often comes right after the last one: the curtain waits for it.</summary>
    const int MillisecondsBeforeHiding = 50;
    const int BehindPopup = 10;

    Canvas canvas = null!, lastCanvas = null!;
    Image curtain = null!, last = null!;
    CancellationTokenSource? hideCancellationToken;
    bool isHiding;

    /// <summary>Keeps it although the last popup has gone: what comes next brings a darkness of its own, or isn't fit to be seen yet.</summary>
    public bool IsNeeded { get; set; }

    public static Node Build()
    {
        var root = new Node().Fill();
        root.Add<PopupCurtainManager>(manager =>
        {
            manager.canvas = root.Add<Canvas>();
            manager.curtain = Kit.Cover(root, "Curtain", Dark.Fade(0));
            manager.curtain.Node.Active = false;
            manager.curtain.Node.Add<Button>().Clicked += () => (PopupManager.CurrentPopup as BasePopupHandler)?.OnClickCurtain();
            manager.last = Kit.Cover(root, "Last", Dark);
            (manager.last.Catches, manager.last.Node.Active) = (false, false);
            manager.lastCanvas = manager.last.Node.Add<Canvas>();
        });
        return root;
    }

    protected override void Init()
    {
        PopupEvent.OnWillEnter += ShowCurtain;
        PopupEvent.OnWillLeave += HideCurtain;
    }

    protected override void WhenStarted() => StartRoutine(CheckStrayCurtain());

    public void ShowCurtain()
    {
        ColoredDebug.Log("ShowCurtain", DebugColor.Cyan);
        Tween.Complete(curtain.Node.Id);
        if (PopupManager.CurrentPopup is not BasePopupHandler { AutoCurtain: true } popup) return;
        if (!curtain.Node.Active) FadeIn();
        curtain.Node.Active = curtain.Catches = true;
        HangBehind(popup);
        hideCancellationToken?.Cancel();
    }

    public void HideCurtain()
    {
        ColoredDebug.Log("HideCurtain", DebugColor.Cyan);
        if (PopupManager.CurrentPopup is not { } next) HideAsync().Forget();
        else if (curtain.Node.Active) HangBehind(next);
        else ShowCurtain();
    }

    /// <summary>At once, also behind an open popup: nothing is to be dark when that lets the page through. For the next one it comes back.</summary>
    public void Drop()
    {
        hideCancellationToken?.Cancel();
        FadeOut();
    }

    async Task HideAsync()
    {
        hideCancellationToken?.Cancel();
        isHiding = true;
        var cancel = hideCancellationToken = new CancellationTokenSource();
        try
        {
            // It counts from when the popup has shrunk away, else the screen would flash between two.
            await Frame.Until(() => !PopupManager.IsChanging && !IsNeeded || PopupManager.CurrentPopup != null, cancel.Token);
            await Frame.Delay(MillisecondsBeforeHiding, cancel.Token);
        }
        catch (OperationCanceledException)
        {
            isHiding = false;
            return;
        }
        FadeOut();
    }

    /// <summary>It is gone at once, for another darkness that begins as the answer says. None when it didn't hang there.</summary>
    public Color? GiveWay()
    {
        if (!curtain.Node.Active) return null;
        hideCancellationToken?.Cancel();
        var dark = curtain.Color;
        Tween.Complete(curtain.Node.Id);
        curtain.Node.Active = false;
        return dark;
    }

    void FadeIn()
    {
        curtain.Color = Dark.Fade(0);
        curtain.FadeTo(Darkness, fadeInDuration).Named(curtain.Node.Id);
    }

    /// <summary>Softly for the eye only: what comes to light can be pressed.</summary>
    void FadeOut()
    {
        Tween.Complete(curtain.Node.Id);
        curtain.Catches = false;
        curtain.FadeTo(0, fadeOutDuration).Named(curtain.Node.Id).OnComplete(() =>
        {
            curtain.Node.Active = false;
            isHiding = false;
        });
    }

    void HangBehind(IPopupHandler popup)
    {
        if (popup is not BasePopupHandler { Canvas: { } above }) return;
        var (from, to) = (canvas.Order, above.Order - BehindPopup);
        canvas.Order = to;
        if (from != to && curtain.Node.Active && curtain.Color.A == Darkness) Move(from, to);
    }

    /// <summary>The popup between the two places darkens or lights up softly, and the page keeps its darkness: one curtain makes up for the
    /// other.</summary>
    void Move(int from, int to)
    {
        lastCanvas.Order = from;
        last.Node.Active = true;
        var (near, far) = to > from ? (curtain, last) : (last, curtain);
        Tween.Number(0, Darkness, fadeInDuration, dark =>
        {
            var above = near == curtain ? dark : Darkness - dark;
            (near.Color, far.Color) = (Dark.Fade(above), Dark.Fade(1 - (1 - Darkness) / (1 - above)));
        }).Named(curtain.Node.Id).OnComplete(() =>
        {
            curtain.Color = Dark.Fade(Darkness);
            last.Node.Active = false;
        });
    }

    /// <summary>A curtain without a popup would lock the player out for good.</summary>
    IEnumerator CheckStrayCurtain()
    {
        while (true)
        {
            yield return Frame.Delay(1000);
            if (isHiding || PopupManager.CurrentPopup != null || !curtain.Node.Active) continue;
            curtain.Node.Active = false;
            Debugger.Warning("curtaintest >> CurtainManager.Update : force inactive curtain");
        }
    }
}
