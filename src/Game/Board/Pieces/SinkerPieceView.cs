using System.Numerics;

namespace Tessaro;

/// <summary>A truck. Its view stands on the cell of its root, its body over all of its cells.</summary>
public sealed class SinkerPieceView : EntityView, IShakableByNormalPiece
{
    Node center = null!, pivot = null!, sinkerLength2 = null!, sinkerLength3 = null!;
    bool isMoving;

    SinkerPiece Truck => (SinkerPiece)Entity;
    Direction Way => (Direction)Entity.Model.commonIntParam;

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        var view = root.Add<SinkerPieceView>();
        view.sinkerLength2 = view.Body("tow-truck");
        view.sinkerLength3 = view.Body("tank-truck");
        view.pivot = Kit.Box(0, 0, view.sinkerLength2, view.sinkerLength3);
        view.center = Kit.Box(0, 0, view.pivot);
        return root.Holds(view.center);
    }

    /// <summary>Drawn with the cab down, driving up.</summary>
    Node Body(string drawing)
    {
        var body = Kit.Art(drawing, 1, Shade.High).Turned(180).Node;
        body.Add<Collider>();
        body.Add<TouchEventHandler>(touch => touch.onMouseDownEvent = OnMouseDownEvent);
        return body;
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        isMoving = false;
        sinkerLength2.Active = Truck.Length == 2;
        sinkerLength3.Active = Truck.Length == 3;
        foreach (var body in new[] { sinkerLength2, sinkerLength3 }) body.Get<Collider>()!.Enabled = drawMode == DrawMode.Game;
        Redraw();
        SetRectSize(center);
    }

    public override Task OnUpdate()
    {
        // It was taken back, perhaps while it still drove.
        Tween.Kill(this);
        Redraw();
        SetRectSize(center);
        Node.LocalPosition = Vector3.Zero;
        return Task.CompletedTask;
    }

    void Redraw() => center.LocalAngles = Ways.Turn((int)Way);

    /// <summary>Over all cells; as a tool it is small enough for one.</summary>
    void SetRectSize(Node rectOffset)
    {
        if (DrawMode == DrawMode.EditorTool) rectOffset.LocalScale = new Vector3(1f / Truck.Length);
        else rectOffset.LocalPosition = Way.Step() * ((Truck.Length - 1) * Constants.CellSize / 2);
    }

    public override async Task OnMove(Tile fromTile, Tile toTile)
    {
        Tween.Kill(this);
        SimpleSound.Play(SoundName.truck_move);
        isMoving = true;
        try
        {
            var cells = Math.Abs(toTile.X + toTile.Y - (fromTile.X + fromTile.Y));
            await Node.MoveLocalTo(Vector3.Zero, cells * 0.35f, Ease.InOutQuad).Named(this);
        }
        finally
        {
            isMoving = false;
        }
    }

    /// <summary>It drives off, also when it is to go at once.</summary>
    public override async Task DestroyAsync(bool isImmediately, float delay = 0)
    {
        using var leaving = View?.Animations.Begin();
        isMoving = true;
        // An undo from now on makes a new truck.
        Entity.RemoveListener();
        await Node.MoveLocalTo(Way.Step() * 1000, MathF.Abs(Node.LocalPosition.X) * 0.001f + 1.2f, Ease.InQuad);
        isMoving = false;
        await base.DestroyAsync(isImmediately);
    }

    /// <summary>It goes by itself when its way is free; a press only shows that it is not.</summary>
    public void OnMouseDownEvent()
    {
        if (!CanMouseDown() || isMoving || DrawMode != DrawMode.Game || TileView == null) return;
        InactiveAnimation();
        SendInactiveAnimation();
    }

    void InactiveAnimation()
    {
        Tween.Kill(this);
        SimpleSound.Play(SoundName.kart_match2);
        VibrationHelper.PlayPreset(HapticPreset.Warning);
        new Sequence(pivot)
            .Append(pivot.MoveLocalTo(new Vector3(0, 15, 0), 0.15f, Ease.InQuad))
            .Append(pivot.MoveLocalTo(Vector3.Zero, 0.2f))
            .Named(this);
    }

    void SendInactiveAnimation()
    {
        if (DrawMode != DrawMode.Game || TileView?.View?.Controller is not { } controller) return;
        var ahead = Truck.GetNextTile(controller, TileView.Tile, Truck.Length);
        (ahead?.Piece?.Listener as IShakableByNormalPiece)?.Shake(Way);
    }

    public void Shake(Direction direction)
    {
        var tilt = direction.Tilt();
        new Sequence(Node)
            .Pause(direction is Direction.UP or Direction.DOWN ? 0.05f : 0.1f)
            .Append(Node.TurnTo(tilt * 3, 0.1f, Ease.InQuad))
            .Append(Node.TurnTo(tilt * -1.5f, 0.3f, Ease.InQuad))
            .Append(Node.TurnTo(Vector3.Zero, 0.15f, Ease.InQuad));
    }

    protected override void WhenDisabled() => Tween.Complete(this);
}
