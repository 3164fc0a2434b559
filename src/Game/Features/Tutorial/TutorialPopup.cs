using System.Numerics;
using Tessaro;

namespace Popups;

/// <summary>Leads through a tutorial over the running level: what matters stays bright, a finger shows what to do. It closes by itself.</summary>
public sealed partial class TutorialPopup : BasePopupHandler
{
    sealed class State { public bool CanTouch; }

    const int MillisecondsBeforeTouch = 300;

    Node objectRoot = null!, messageTfm = null!, arrowTfm = null!;
    Finger finger = null!;
    Label messageText = null!;
    readonly List<TutorialTouchHandler> targets = [];
    TutorialNight? night;
    bool goNextStep, isCancelled;

    /// <summary>Whether the things it points at take taps yet: the last tap before it came was not meant for them.</summary>
    public static bool CanTouch { get => Run.Get<State>().CanTouch; set => Run.Get<State>().CanTouch = value; }

    public override bool AutoCurtain => false;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        PlaceHints();
        (CanTouch, isCancelled) = (false, false);
        AllowTouchAsync().Forget();
        var tutorial = (TutorialParam)param!;
        ShowTutorialAsync(tutorial.steps).Forget();
        WatchAsync(tutorial).Forget();
    }

    public override void OnDidLeave()
    {
        base.OnDidLeave();
        isCancelled = true;
        Dispose();
    }

    /// <summary>However it was hidden: alone, or with others at once.</summary>
    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        LiftNight();
    }

    /// <summary>Nobody leaves from the night: there is always something to tap.</summary>
    public override bool CanEscape() => base.CanEscape() && night == null;

    public override void OnEscape()
    {
        if (CanEscape()) isCancelled = true;
    }

    static async Task AllowTouchAsync()
    {
        using (new ScreenLock()) await Frame.Delay(MillisecondsBeforeTouch);
        CanTouch = true;
    }

    async Task WatchAsync(TutorialParam tutorial)
    {
        await Frame.Until(() => isCancelled || PopupManager.CurrentPopup is SettingPopup || tutorial.IsOver());
        isCancelled = true;
    }

    async Task ShowTutorialAsync(IEnumerable<TutorialStep> steps)
    {
        try
        {
            foreach (var step in steps)
            {
                try { await ShowTutorialStepAsync(step); }
                finally { Dispose(); }
                if (isCancelled) break;
            }
        }
        finally
        {
            // Meanwhile it could not be closed, and would stay for good.
            await PopupManager.UntilStill();
            if (IsAlive) PopupManager.CloseByName(nameof(TutorialPopup));
        }
    }

    async Task ShowTutorialStepAsync(TutorialStep step)
    {
        goNextStep = false;
        if (step.clickObject is { IsAlive: false })
        {
            Debugger.Error("TutorialPopup::ShowTutorialStepAsync what should be tapped is gone");
            return;
        }
        // Night falls once, and stays from step to step.
        if (step.visibleCurtain) (night ??= TutorialNight.Fall(Node.Parent!, Canvas!.Order)).Light(step.gameObjectsToShow);
        else LiftNight();
        ShowMessage(step);
        ShowArrow(step);
        finger.Node.Active = step.fingerAnimation != null;
        step.fingerAnimation?.GetSequence(finger);
        if (step.clickObject is { } wanted) await WaitForTapAsync(wanted);
        else await WaitForTouchAsync(step.gameObjectsToShow);
        if (step.fingerAnimation != null) FingerAnimation.Stop();
    }

    static bool IsTouched => Controls.AnyWentDown && !ScreenLock.IsLock && !ScreenMultiLock.IsLock;

    /// <summary>No other kart answers. Whoever taps one is shown once more which it is.</summary>
    async Task WaitForTapAsync(Node clickObject)
    {
        Aim(clickObject).OnMouseDownEvent += OnClickObject;
        while (!IsOver())
        {
            await Frame.Until(() => IsOver() || IsTouched);
            if (!IsOver()) finger.Jump();
        }

        bool IsOver() => goNextStep || isCancelled || !clickObject.IsAlive;
    }

    /// <summary>Anywhere; but whoever taps a kart in the light, or one next to it, wants it to drive.</summary>
    Task WaitForTouchAsync(Node[] shown)
    {
        var cells = shown.Select(thing => thing.Get<TileView>()).OfType<TileView>().SelectMany(WithNeighbours).Distinct();
        foreach (var piece in cells.SelectMany(cell => cell.Node.AllBelow<EntityView>())) Aim(piece);
        return Frame.Until(() => IsTouched || isCancelled || !IsAlive);
    }

    static IEnumerable<TileView> WithNeighbours(TileView cell) => cell.View is { Controller: { } rules } board
        ? [cell, .. TileUtility.GetAdjacentTiles(cell.Tile, rules.Tiles).Select(tile => board.GetTileView(tile)!)]
        : [cell];

    /// <summary>It takes presses although the popup is open.</summary>
    TutorialTouchHandler Aim(Node thing)
    {
        var target = thing.Add<TutorialTouchHandler>();
        targets.Add(target);
        return target;
    }

    /// <summary>The same press has set the kart in motion.</summary>
    void OnClickObject(Node tapped)
    {
        goNextStep = true;
        ForgetTargets();
    }

    void LiftNight()
    {
        night.OrNull()?.LiftAsync().Forget();
        night = null;
    }

    /// <summary>Takes back what a step has changed.</summary>
    void Dispose()
    {
        ForgetTargets();
        TakeHintsBack();
    }

    void ForgetTargets()
    {
        foreach (var target in targets) target.OrNull()?.Destroy();
        targets.Clear();
    }

    void ShowMessage(TutorialStep step)
    {
        Tween.Kill(messageTfm);
        if (step.message == "")
        {
            messageTfm.ScaleTo(0, 0.15f, Ease.InBack);
            return;
        }
        messageTfm.Active = true;
        messageText.Text = step.message.Replace("\\n", "\n");
        messageTfm.SetParent(step.messagePosition);
        if (step.messageSize != Vector2.Zero) messageTfm.Extent = step.messageSize;
        (messageTfm.LocalPosition, messageTfm.LocalScale) = (Vector3.Zero, Vector3.Zero);
        messageTfm.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    void ShowArrow(TutorialStep step)
    {
        arrowTfm.Active = step.arrowTarget != null;
        if (step.arrowTarget == null) return;
        arrowTfm.SetParent(step.arrowTarget);
        (arrowTfm.LocalPosition, arrowTfm.LocalScale) = (step.arrowPosition, step.arrowScale);
    }
}
