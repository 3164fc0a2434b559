namespace Tessaro;

/// <summary>A box that hides what lies under it.</summary>
public sealed class InvisibleCoverView : EntityView
{
    const string Crash = "CrashInvisibleCover";

    Node editView = null!, gameView = null!;

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        var view = root.Add<InvisibleCoverView>();
        // Whoever builds a level must see what is inside.
        var glass = Kit.Art("box");
        glass.Color = Color.White.Fade(0.55f);
        (view.editView, view.gameView) = (glass.Node, Kit.Art("box", 1, Shade.High).Node);
        return root.Holds(view.editView, view.gameView);
    }

    /// <summary>The box breaks into planks.</summary>
    public static Node BuildCrash()
    {
        var dust = Kit.Box(40, 30);
        dust.Add<Particles>(Kit.SmokePuff);
        var planks = Kit.Box(30, 30);
        planks.Add<Particles>(burst => Kit.Burst(burst, Picture.Art("plank")));
        var sparks = Kit.Box(20, 20);
        sparks.Add<Particles>(light => Kit.Sparks(light, 5));
        return Kit.Box(0, 0, dust, planks, sparks);
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        editView.Active = drawMode != DrawMode.Game;
        gameView.Active = drawMode == DrawMode.Game;
    }

    public override Task DestroyAsync(bool isImmediately, float delay = 0)
    {
        if (!isImmediately)
        {
            SimpleSound.Play(SoundName.box_match);
            if (Resources.Build(Crash, Node.Parent) is { } crash)
            {
                crash.Position = Node.Position with { Z = VisibleCoverView.BeforeKarts };
                crash.DestroyAfter(2000).Forget();
            }
        }
        Node.DestroyNow();
        return Task.CompletedTask;
    }
}
