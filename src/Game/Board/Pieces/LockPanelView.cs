using System.Numerics;

namespace Tessaro;

/// <summary>A barrier, or the key that opens all of them.</summary>
public sealed class LockPanelView : EntityView, IReceiveActivation
{
    // By the display type of the model.
    static readonly string[] Keys = ["remote", "key"], Barriers = ["bollards", "barrier"], OpenBarriers = ["bollards-down", "barrier-up"];

    Image key = null!, waves = null!, blocker = null!;
    Node center = null!;
    Animator keyAnimator = null!;
    Node dustParticle = null!;
    bool isOpen;

    LockPanel Panel => (LockPanel)Entity;
    int Look => Math.Clamp(Entity.Model.displayType, 0, Keys.Length - 1);

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        var view = root.Add<LockPanelView>();
        // It swings about 180 degrees.
        view.key = Kit.Art(Keys[0], 1, Shade.High).Turned(180).Holds(view.waves = Kit.Art("remote-waves"));
        view.blocker = Kit.Art(Barriers[0], 1, Shade.High);
        view.center = Kit.Box(0, 0, view.key, view.blocker);
        view.dustParticle = Kit.Box(50, 10).At(0, -20);
        view.dustParticle.Add<Particles>(Kit.SmokePuff);
        view.keyAnimator = view.key.Node.Add<Animator>().Has("Idle").Has("Play", () => Shine(view.key.Node));
        return root.Holds(view.center, view.dustParticle);
    }

    static Sequence Shine(Node key)
    {
        var light = Kit.Box(20, 20);
        light.Add<Particles>(sparks => Kit.Sparks(sparks, 12));
        key.Holds(light);
        return new Sequence(key)
            .Append(key.ScaleTo(0.86f, 0.1f))
            .Append(key.ScaleTo(1.1f, 0.15f, Ease.OutBack))
            .Append(key.ScaleTo(1, 0.15f));
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        isOpen = false;
        (key.Picture, blocker.Picture) = (Picture.Art(Keys[Look]), Picture.Art(Barriers[Look]));
        (key.Node.Active, blocker.Node.Active, dustParticle.Active) = (Panel.IsKey, !Panel.IsKey, false);
        waves.Node.Active = Keys[Look] == "remote";
        if (!Panel.IsKey) return;
        Swing();
        Send();
    }

    void Swing()
    {
        center.LocalAngles = new Vector3(0, 0, 170);
        new Sequence(center)
            .Append(center.TurnTo(new Vector3(0, 0, 200), 1.5f, Ease.InOutSine))
            .Append(center.TurnTo(new Vector3(0, 0, 170), 1, Ease.InOutSine))
            .Loop(backAndForth: true)
            .Named(this);
    }

    void Send()
    {
        waves.Color = Color.White.Fade(0.4f);
        waves.FadeTo(1, 0.6f, Ease.InOutSine).Loop(backAndForth: true).Named(this);
    }

    public override async Task OnUpdate()
    {
        SimpleSound.Play(SoundName.tollbar_off);
        VibrationHelper.PlayPreset(HapticPreset.SoftImpact);
        if (isOpen || !Panel.IsOpen) return;
        isOpen = true;
        Open();
        await Frame.Delay(300);
        if (Node.IsAlive) dustParticle.Active = true;
    }

    /// <summary>What stood up sinks into the ground, and karts drive over what is left.</summary>
    void Open()
    {
        new Sequence(center)
            .Append(center.ScaleTo(new Vector3(1, 0.62f, 0.01f), 0.2f, Ease.InQuad))
            .Call(() => (blocker.Picture, blocker.Shadow) = (Picture.Art(OpenBarriers[Look]), null))
            .Append(center.ScaleTo(new Vector3(1, 1, 0.01f), 0.2f, Ease.OutBack))
            .Join(center.MoveLocalTo(new Vector3(0, 0, 15), 0.2f));
    }

    /// <summary>The key is collected where it lies.</summary>
    public override async Task OnMoveBottom(List<TileView> path)
    {
        if (path.Count == 0) return;
        Tween.Kill(this);
        await Frame.Delay(100);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        await new Sequence(Node)
            .Append(Node.ScaleTo(2.3f, 0.3f, Ease.OutBack))
            .Join(Node.MoveLocalTo(Node.LocalPosition with { Z = -100 }, 0.3f, Ease.OutBack))
            .Pause(0.2f)
            .Call(() =>
            {
                SimpleSound.Play(SoundName.remocon_earn);
                VibrationHelper.PlayPreset(HapticPreset.Selection);
                keyAnimator.Play("Play");
            })
            .Pause(0.5f)
            .Call(SendSignal)
            .Append(Node.ScaleTo(0, RemoteSignal.Seconds));
    }

    /// <summary>The barriers open as soon as it arrives.</summary>
    void SendSignal()
    {
        if (!waves.Node.Active || View is not { } board) return;
        foreach (var panel in board.Node.AllBelow<LockPanelView>())
            if (!panel.Panel.IsKey) RemoteSignal.Send(board.Node, Node.Position, panel.Node.Position);
    }

    public Task OnActive(bool isActive) => Task.CompletedTask;

    protected override void WhenDisabled() => Tween.Kill(this);
}
