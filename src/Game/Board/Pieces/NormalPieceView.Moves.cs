using System.Numerics;

namespace Tessaro;

// How a kart moves.
public sealed partial class NormalPieceView
{
    const float Degrees = 180 / MathF.PI;

    Sequence? makeSequence;

    /// <summary>Out of a garage.</summary>
    public override async Task OnMake(Vector3 fromPosition)
    {
        center.LocalPosition = Vector3.Zero;
        Node.Position = fromPosition;
        Node.LocalScale = new Vector3(0.75f);
        var way = Direction(Node.LocalPosition);
        DoRotate(-Degrees * MathF.Atan2(-way.X, -way.Y), 0).Complete();
        var sequence = makeSequence = new Sequence(Node)
            .Insert(0.1f, Node.MoveLocalTo(Vector3.Zero, 0.3f))
            .Insert(0.2f, Node.ScaleTo(1, 0.3f, Ease.InSine))
            .Insert(0.4f, DoRotate(-180, 0.2f));
        await sequence;
        if (makeSequence == sequence) makeSequence = null;
    }

    public override async Task OnMoveBottom(List<TileView> path)
    {
        Tween.Kill(this);
        Rise();
        if (path.Count == 0) return;
        var wayPoints = GetWaypointsPositions(path);
        kart.SetSmokeTrail(true);
        // The longer the way, the faster it drives, but never so fast that nobody sees it.
        var oneDuration = MathF.Max(0.15f - 0.004f * path.Count, 0.05f);
        await Node.MoveAlong(wayPoints, oneDuration * path.Count, Ease.InSine, TurnTowards).Named(this);
        kart.SetSmokeTrail(false);

        void TurnTowards(int i)
        {
            if (i >= wayPoints.Length) return;
            var way = Direction(wayPoints[i] - Node.Position);
            DoRotate(-Degrees * MathF.Atan2(way.X, way.Y), 0.8f * oneDuration);
        }
    }

    /// <summary>A quick finger takes it before it has come out of its pit.</summary>
    void Rise() => new Sequence(center).Append(center.MoveLocalTo(Vector3.Zero, 0.1f)).Join(center.ScaleTo(FreeScale, 0.1f));

    /// <summary>It leaves the board a little nearer to the viewer than what stands there.</summary>
    static Vector3[] GetWaypointsPositions(List<TileView> path)
    {
        var points = path.Select(tileView => tileView.Node.Position).ToArray();
        points[^1].Z -= 1;
        return points;
    }

    public override async Task DestroyAsync(bool isImmediately, float delay = 0)
    {
        if (!isImmediately)
        {
            if (Node.Parent?.Above<MemoryView>() != null) await FlyAwayAsync((int)delay);
            else await Node.ScaleTo(0, 0.3f);
        }
        Node.DestroyNow();
    }

    /// <summary>Out of the row after a match.</summary>
    async Task FlyAwayAsync(int delay)
    {
        await Frame.Delay(delay);
        if (!Node.IsAlive) return;
        MatchLight.Show(Node.Parent!, Entity.Color);
        Wobble();
        await Node.MoveLocalTo(new Vector3(0, -1000, 0), 0.5f).With(Ease.InBack, 0.5f);
    }

    void Wobble() => new Sequence(center)
        .Pause(0.1f)
        .Append(center.TurnTo(new Vector3(10, 0, 0), 0.1f))
        .Append(center.TurnTo(new Vector3(-10, 0, 0), 0.1f))
        .Append(center.TurnTo(Vector3.Zero, 0.1f));

    /// <summary>It would like to go and cannot.</summary>
    void InactiveAnimation()
    {
        Tween.Kill(this);
        SimpleSound.Play(SoundName.kart_match2);
        VibrationHelper.PlayPreset(HapticPreset.Warning);
        new Sequence(Node)
            .Append(Node.MoveLocalTo(new Vector3(0, -10, 0), 0.15f, Ease.OutBack))
            // It may still have been sinking into its pit.
            .Join(center.MoveLocalTo(new Vector3(0, 0, Sunk), 0.15f))
            .Join(center.ScaleTo(SunkScale, 0.15f))
            .Append(Node.MoveLocalTo(Vector3.Zero, 0.2f))
            .Named(this);
        new Sequence(center)
            .Pause(0.05f)
            .Append(center.TurnTo(new Vector3(5, 0, 0), 0.05f))
            .Append(center.TurnTo(Vector3.Zero, 0.1f))
            .Named(center);
    }

    void SendInactiveAnimation()
    {
        if (DrawMode != DrawMode.Game || TileView?.View?.Controller is not { } controller) return;
        var below = TileUtility.GetDown(TileView.Tile, controller.Tiles);
        (below?.Piece?.Listener as IShakableByNormalPiece)?.Shake(Tessaro.Direction.DOWN);
    }

    public void Shake(Direction direction)
    {
        var isUpright = direction is Tessaro.Direction.UP or Tessaro.Direction.DOWN;
        if (isUpright)
            new Sequence(Node)
                .Pause(0.1f)
                .Append(Node.MoveLocalTo(new Vector3(0, direction == Tessaro.Direction.UP ? 3 : -3, 0), 0.1f, Ease.OutBack))
                .Pause(0.1f)
                .Append(Node.MoveLocalTo(Vector3.Zero, 0.1f))
                .Named(this);
        var tilt = direction.Tilt();
        new Sequence(center)
            .Pause(isUpright ? 0.05f : 0.15f)
            .Append(center.TurnTo(tilt * 10, 0.1f, Ease.InSine))
            .Append(center.TurnTo(tilt * -7, 0.1f))
            .Append(center.TurnTo(Vector3.Zero, 0.1f));
    }

    /// <summary>Named after the node, which the row knows it by.</summary>
    Tween DoRotate(float angle, float duration) => Node.TurnTo(new Vector3(0, 0, angle), duration).Named(Node);

    static Vector3 Direction(Vector3 way) => way.Length() <= 1e-5f ? Vector3.Zero : Vector3.Normalize(way);
}
