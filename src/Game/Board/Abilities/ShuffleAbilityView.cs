using System.Numerics;

namespace Tessaro;

/// <summary>The karts whirl and flicker through all colours before they show their new ones.</summary>
public sealed class ShuffleAbilityView : Component, IAbilityView
{
    const int Cycles = 7, CycleMilliseconds = 142;

    ScreenLock? locked;

    public static ShuffleAbilityView Build() => new Node("Shuffle").Add<ShuffleAbilityView>();

    public async Task RunAbilityAsync(View view, IAbility ability, Controller controller)
    {
        var pieces = PiecesOf(view);
        ColorIndex[] decided = [.. pieces.Select(piece => piece.Entity.Color)];
        locked ??= new ScreenLock();
        try
        {
            Whirl(pieces);
            for (var i = 0; i < Cycles && locked != null; i++)
            {
                Paint(pieces, [.. MathUtility.Shuffle(decided)]);
                await Redraw(pieces);
                await Frame.Delay(CycleMilliseconds);
            }
        }
        finally
        {
            Unlock();
            Paint(pieces, decided);
            Redraw(pieces).Forget();
        }
        if (!Node.IsLive) return;
        foreach (var piece in pieces)
            if (piece.IsAlive) Sparkle(piece.Node);
    }

    /// <summary>This colour stays.</summary>
    static void Sparkle(Node piece)
    {
        var light = new Node("Sparkle", piece) { LocalPosition = new Vector3(0, 0, -1) };
        light.Add<Particles>(spark =>
        {
            Kit.Sparks(spark, 1);
            (spark.Scale, spark.Speed, spark.Life) = (1.1f, 0, 0.45f);
        });
        light.DestroyAfter(500).Forget();
    }

    public Task RestoreAbilityAsync(View view, IAbility ability, Controller controller)
    {
        Redraw(PiecesOf(view)).Forget();
        return Task.CompletedTask;
    }

    static NormalPieceView[] PiecesOf(View view) => [.. view.TileViews.SelectMany(tileView => tileView.EntityViews.Values).OfType<NormalPieceView>()];

    static void Paint(NormalPieceView[] pieces, ColorIndex[] colors)
    {
        for (var i = 0; i < pieces.Length; i++) pieces[i].Entity.Color = colors[i];
    }

    static Task Redraw(NormalPieceView[] pieces) => Task.WhenAll(pieces.Where(piece => piece.IsAlive).Select(piece => piece.OnUpdate()).ToArray());

    /// <summary>Once around, those in the middle first.</summary>
    static void Whirl(NormalPieceView[] pieces)
    {
        const float delay = 0.3f, seconds = 0.7f;
        if (pieces.Length == 0) return;
        var middle = pieces.Aggregate(Vector3.Zero, (sum, piece) => sum + piece.Node.Position) / pieces.Length;
        var reach = pieces.Max(piece => Vector3.Distance(piece.Node.Position, middle)) + 1;
        foreach (var piece in pieces)
            piece.Node.TurnBy(new Vector3(0, 0, -360), seconds, Ease.InOutQuad).After(delay * Vector3.Distance(piece.Node.Position, middle) / reach);
    }

    void Unlock()
    {
        locked?.Dispose();
        locked = null;
    }

    /// <summary>Also when the board goes away before the colours have settled.</summary>
    protected override void WhenDisabled() => Unlock();
    protected override void WhenDestroyed() => Unlock();
}
