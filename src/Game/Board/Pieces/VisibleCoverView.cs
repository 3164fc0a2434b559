using System.Numerics;

namespace Tessaro;

/// <summary>A cone in front of a kart.</summary>
public sealed class VisibleCoverView : EntityView
{
    /// <summary>The kart that it sets free jumps up at the same moment, and would hide what goes.</summary>
    public const float BeforeKarts = -120;

    Node editView = null!, gameView = null!;
    Animator animator = null!;

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        // Before the nose, so that half of the mark on the roof can be read.
        var cone = Kit.Art("cone", 0.8f, Shade.High).At(0, -8);
        var puff = Kit.Box(30, 10).At(0, -26);
        puff.Add<Particles>(smoke =>
        {
            Kit.SmokePuff(smoke);
            smoke.PlaysAtOnce = false;
        });
        var view = root.Add<VisibleCoverView>();
        view.editView = Kit.Art("cone", 0.8f).At(0, -8).Node;
        view.gameView = Kit.Box(0, 0, puff, cone);
        root.Holds(view.editView, view.gameView);
        view.animator = root.Add<Animator>().Has("Idle").Has("Play", () => Fall(cone, puff.Get<Particles>()!));
        return root;
    }

    /// <summary>Knocked over, and gone in a puff.</summary>
    static Sequence Fall(Image cone, Particles puff)
    {
        var node = cone.Node;
        node.LocalPosition = node.LocalPosition with { Z = BeforeKarts };
        return new Sequence(node)
            .Append(node.MoveLocalTo(new Vector3(14, 18, BeforeKarts), 0.16f))
            .Join(node.TurnTo(new Vector3(0, 0, -74), 0.3f))
            .Append(node.MoveLocalTo(new Vector3(24, -14, BeforeKarts), 0.18f, Ease.InQuad))
            .Call(puff.Play)
            .Append(node.MoveLocalTo(new Vector3(28, -10, BeforeKarts), 0.08f))
            .Pause(0.12f)
            .Append(cone.FadeTo(0, 0.25f));
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        editView.Active = drawMode != DrawMode.Game;
        gameView.Active = drawMode == DrawMode.Game;
    }

    public override Task DestroyAsync(bool isImmediately, float delay = 0)
    {
        if (isImmediately) Node.DestroyNow();
        else
        {
            SimpleSound.Play(SoundName.cone_match);
            animator.Play("Play");
            Node.DestroyAfter(1000).Forget();
        }
        return Task.CompletedTask;
    }
}
