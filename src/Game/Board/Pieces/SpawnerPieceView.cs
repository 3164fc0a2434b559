using System.Globalization;
using System.Numerics;

namespace Tessaro;

/// <summary>A garage: the next kart looks out of its gate, the number tells how many are still to come.</summary>
public sealed class SpawnerPieceView : EntityView, ISpawnerView
{
    Label spawnCountText = null!;
    Node center = null!, spawnRoot = null!;
    KartHandler kart = null!;

    public Node SpawnRoot => spawnRoot;

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        var view = root.Add<SpawnerPieceView>();
        view.kart = KartHandler.Build();
        // Drawn with its gate down, while its upper side is where the karts leave.
        view.kart.Node.LocalAngles = MemoryView.Parked;
        (view.kart.Node.LocalScale, view.kart.Node.LocalPosition) = (new Vector3(0.74f), new Vector3(0, 12, 0));
        view.spawnCountText = Kit.Bold("", 20, Color.White).At(0, -28.5f);
        view.spawnRoot = new Node("SpawnRoot");
        var inside = Kit.Box(54, 59, view.kart.At(0, 2.5f)).At(0, 9.5f);
        inside.Add<Mask>();
        view.center = Kit.Box(0, 0, Kit.Art("garage-floor", 1, Shade.High).Turned(180), inside,
            Kit.Art("garage-roof").Turned(180), view.spawnCountText, view.spawnRoot);
        return root.Holds(view.center);
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        Redraw();
    }

    public override Task OnUpdate()
    {
        Redraw();
        return Task.CompletedTask;
    }

    void Redraw()
    {
        spawnCountText.Text = Entity.Model.durability.ToString(CultureInfo.InvariantCulture);
        var turn = Ways.Turn(Entity.Model.commonIntParam);
        center.LocalAngles = turn;
        // However the garage is turned, its number stays upright.
        spawnCountText.Node.LocalAngles = -turn;
        var colors = ((SpawnerPiece)Entity).ColorIndices;
        kart.Node.Active = colors.Count > 0;
        if (!colors.TryPeek(out var next) || !Constants.UsableColors.Contains(next)) return;
        kart.SetMesh((int)next);
        kart.SetActiveKart();
    }
}
