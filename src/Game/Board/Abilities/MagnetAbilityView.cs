using System.Numerics;

namespace Tessaro;

/// <summary>A magnet comes up from below, lifts the pieces it took and dives with them.
/// Its animation calls `OnMagnetShield`, `OnFlyingPiece` and `OnMoveMagnet`, once each. No touch is taken until it leaves.</summary>
public sealed class MagnetAbilityView : Component, IAbilityView
{
    /// <summary>One step of this node's own space: twelve of them lead off every screen.</summary>
    const float Unit = 130;
    static readonly Vector3 Hidden = new(0, -8.5f, -1), Hovering = new(0, -2.3f, -1);

    readonly List<EntityView> targetNormalPiece = [];
    Node magnet = null!;
    ScreenMultiLock? locked;
    ColorIndex pickedColorIndex;

    public View? View { get; set; }
    public Controller? Controller { get; set; }
    public List<Tile> TilesToHit { get; set; } = [];

    public static MagnetAbilityView Build()
    {
        var root = Kit.Box(0, 0);
        (root.Name, root.LocalScale) = ("Magnet", new Vector3(Unit));
        var view = root.Add<MagnetAbilityView>();
        view.magnet = Kit.Box(0, 0, MagnetLooks.Waves(), Kit.Art("magnet", 1, Shade.Tall));
        view.magnet.LocalScale = new Vector3(1 / Unit);
        root.Holds(view.magnet);
        root.Add<Animator>().Has("Play", view.Pull);
        return view;
    }

    Sequence Pull()
    {
        (magnet.LocalPosition, magnet.LocalAngles) = (Hidden, Vector3.Zero);
        return new Sequence(Node)
            .Append(magnet.MoveLocalTo(Hovering, 0.45f, Ease.OutBack))
            .CallAt(0.45f, OnMagnetShield)
            .Insert(0.45f, magnet.PunchTurn(new Vector3(0, 0, 9), 1.3f, 12))
            .CallAt(0.9f, OnFlyingPiece)
            .CallAt(1.9f, OnMoveMagnet);
    }

    public Task RunAbilityAsync(View view, IAbility ability, Controller controller)
    {
        SimpleSound.Play(SoundName.ready_magnet1);
        locked ??= new ScreenMultiLock();
        (View, Controller) = (view, controller);
        targetNormalPiece.Clear();
        var magnetAbility = (MagnetAbility)ability;
        (pickedColorIndex, TilesToHit) = (magnetAbility.pickedColorIndex, magnetAbility.TilesToHit);
        foreach (var tile in TilesToHit) Take(view.GetTileView(tile));
        return Task.CompletedTask;
    }

    /// <summary>Garages stay where they are.</summary>
    void Take(TileView? tileView)
    {
        if (tileView?.EntityViews.GetValueOrDefault(Layer.Piece) is not { Entity: NormalPiece } piece) return;
        tileView.RemoveEntityView(piece);
        targetNormalPiece.Add(piece);
        // It may still be on its way to the middle of its cell, and there is no cell any more.
        Tween.Kill(piece);
        piece.Node.SetParent(Node);
    }

    public void OnMagnetShield()
    {
        SimpleSound.Play(SoundName.ready_magnet2);
        VibrationHelper.PlayPreset(HapticPreset.SoftImpact);
        ColoredDebug.Log("OnMagnetShield", DebugColor.Cyan);
        foreach (var piece in targetNormalPiece)
        {
            // Out of its pit, and out of the box that hid it.
            (piece as NormalPieceView)?.SetCanTouchUI(true);
            var shield = Resources.Build("MagnetShield", Node)!;
            shield.SetParent(piece.Node);
            (shield.LocalPosition, shield.LocalAngles, shield.LocalScale) = (Vector3.Zero, Vector3.Zero, new Vector3(100));
        }
    }

    public void OnFlyingPiece()
    {
        VibrationHelper.PlayMagnet(3, 0.1f);
        foreach (var piece in targetNormalPiece) Fly(piece);
        if (Controller is not { } controller) return;
        controller.TryRemoveFromMemory(new Entity(new EntityModel { color = pickedColorIndex }));
        controller.OnAfterTouch();
        controller.CalculateActiveTiles();
    }

    /// <summary>Up towards the viewer, tumbling a little, and then it hovers.</summary>
    static void Fly(EntityView piece)
    {
        var node = piece.Node;
        piece.ResizeTo(1.2f, 0.5f);
        new Sequence(node)
            .Insert(0, node.MoveLocalZTo(-1.5f, 0.5f, Ease.InSine))
            .Insert(0.5f, node.MoveLocalZTo(-1.1f, 0.3f))
            .Insert(0, node.TurnTo(new Vector3(Dice.Range(0f, 60f), Dice.Range(-20, 40), 180), 0.6f, Ease.OutBack))
            .Append(node.MoveLocalZTo(-1.3f, 0.5f, Ease.Linear).Loop(4, backAndForth: true))
            .Named(piece);
    }

    public void OnMoveMagnet()
    {
        SimpleSound.Play(SoundName.ready_magnet3);
        VibrationHelper.PlayMagnet(5, 0.01f);
        Unlock();
        Controller?.UndoHandler.Reset();
        var leaving = new Sequence(Node).Append(magnet.MoveLocalYTo(magnet.LocalPosition.Y - 12, 0.7f, Ease.InQuad));
        foreach (var piece in targetNormalPiece)
            leaving.Insert(0, piece.Node.MoveLocalYTo(piece.Node.LocalPosition.Y - 12, 0.7f, Ease.InQuad).OnComplete(() => Drop(piece)));
        leaving.OnComplete(() => Node.Active = false);
    }

    static void Drop(EntityView piece)
    {
        Tween.Kill(piece);
        piece.DestroyAsync(isImmediately: true, 0).Forget();
    }

    public Task RestoreAbilityAsync(View view, IAbility ability, Controller controller) => Task.CompletedTask;

    void Unlock()
    {
        locked?.Dispose();
        locked = null;
    }

    /// <summary>Also when the board goes away before the magnet has left.</summary>
    protected override void WhenDisabled() => Unlock();
    protected override void WhenDestroyed() => Unlock();
}
