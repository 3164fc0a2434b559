using System.Numerics;

namespace Tessaro;

/// <summary>A kart: on the board, on its way, and in the row.</summary>
public sealed partial class NormalPieceView : EntityView, IReceiveActivation, IShakableByNormalPiece, IColliderPress
{
    const float Sunk = 10, SunkScale = 0.95f, FreeScale = 1.05f;

    KartHandler kart = null!;
    Image rainbowImage = null!;
    Node center = null!;
    bool isActive;
    /// <summary>The state that `center` shows or moves to; none right after its making.</summary>
    bool? shownActive;

    public bool OnShowingActive { get; set; }

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        var view = root.Add<NormalPieceView>();
        view.kart = KartHandler.Build();
        view.rainbowImage = Kit.Art("kart-rainbow", 1, Shade.High);
        // The view turns its upper side to where it drives, and a kart is drawn with its nose down.
        (view.kart.Node.LocalAngles, view.rainbowImage.Node.LocalAngles) = (MemoryView.Parked, MemoryView.Parked);
        view.center = Kit.Box(0, 0, view.kart, view.rainbowImage);
        view.center.Name = "Center";
        root.Add<Collider>();
        return root.Holds(view.center);
    }

    /// <summary>Off the board it has nothing to wait for.</summary>
    public override void Initialize(TileView? tileView, Entity? entity)
    {
        base.Initialize(tileView, entity);
        if (tileView == null) kart.IsEager = false;
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        Redraw();
        shownActive = null;
        SetCanTouchUI(false);
        if (drawMode == DrawMode.Game) kart.SetInactiveKart();
        else kart.SetActiveKart();
        kart.SetSmokeTrail(false);
        (Node.LocalScale, Node.LocalAngles) = (Vector3.One, MemoryView.Parked);
        if (IsHidden) kart.Node.Active = false;
        if (drawMode == DrawMode.Game) center.LocalPosition = new Vector3(0, 0, Sunk);
    }

    /// <summary>Under a box. The level editor's boxes are of glass.</summary>
    bool IsHidden => DrawMode == DrawMode.Game && TileView is { Tile.HasInvisibleCorver: true };

    public override Task OnUpdate()
    {
        Redraw();
        return Task.CompletedTask;
    }

    void Redraw()
    {
        var isRandom = Entity.Color == ColorIndex.Random;
        if (!isRandom && !Constants.UsableColors.Contains(Entity.Color)) return;
        if (!isRandom) kart.SetMesh((int)Entity.Color);
        kart.Node.Active = !isRandom && !IsHidden;
        rainbowImage.Node.Active = isRandom;
    }

    public Task OnActive(bool isActive)
    {
        OnShowingActive = isActive;
        SetCanTouchUI(isActive);
        return Task.CompletedTask;
    }

    /// <summary>A kart that can leave rises out of its pit, one that cannot sinks into it.</summary>
    public void SetCanTouchUI(bool canTouch)
    {
        if (DrawMode != DrawMode.Game) return;
        if (!kart.Node.Active && !IsHidden) kart.Node.Active = Entity.Color != ColorIndex.Random;
        TileView?.SetPit(!canTouch && !IsHidden);
        isActive = canTouch;
        kart.IsEager = canTouch && TileView != null;
        // Every move tells every kart; one that stays as it is must not be disturbed in what it does.
        if (shownActive == canTouch && center.LocalScale != Vector3.Zero) return;
        shownActive = canTouch;
        Tween.Kill(this);
        if (center.LocalScale == Vector3.Zero) center.LocalScale = new Vector3(SunkScale);
        var change = new Sequence(Node);
        change.Named(this);
        if (canTouch)
        {
            kart.SetActiveKart();
            change.Append(center.ScaleTo(FreeScale, 0.2f, Ease.OutBack));
            change.Join(center.MoveLocalTo(Vector3.Zero, 0.2f).With(Ease.OutBack, 10));
        }
        else
        {
            kart.SetInactiveKart();
            change.Append(center.ScaleTo(SunkScale, 0.3f));
            change.Join(center.MoveLocalTo(new Vector3(0, 0, Sunk), 0.3f));
        }
        // The refusal that this may have cut short had moved it off its place.
        if (makeSequence == null && TileView != null) change.Join(Node.MoveLocalTo(Vector3.Zero, 0.1f));
    }

    void IColliderPress.WhenColliderPressed()
    {
        if (DrawMode != DrawMode.Game || !CanMouseDown()) return;
        if (TileView != null)
        {
            if (IsHidden) return;
            if (!isActive)
            {
                InactiveAnimation();
                SendInactiveAnimation();
                return;
            }
        }
        SimpleSound.Play(SoundName.kart_match1);
        makeSequence?.Complete();
        if (TileView != null) kart.JumpOff();
        (TileView?.View ?? View)?.OnClickEntity(Entity);
    }

    public override void ResizeTo(float scale, float seconds)
    {
        Tween.Kill(kart);
        if (seconds > 0) kart.Node.ScaleTo(scale, seconds).Named(kart);
        else kart.Node.LocalScale = new Vector3(scale);
    }

    public override void SetAside(bool isAside) => kart.IsEager = isAside;
    public override void Settle() => kart.PlayIdleAnimation();
    public override void PlayMoveEffect() => kart.SetSmokeTrail(true);
    public override void StopMoveEffect() => kart.SetSmokeTrail(false);

    protected override void WhenDisabled()
    {
        Tween.Complete(this);
        Tween.Complete(center);
    }
}
