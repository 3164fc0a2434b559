namespace Tessaro;

/// <summary>A goal that breaks open when its way out is free.</summary>
public sealed class GoalPieceView : EntityView, IReceiveActivation, IColliderClick
{
    Animator animator = null!;

    public bool IsAlreadyActive { get; set; }

    public static Node Build()
    {
        var root = Kit.Box(Constants.CellSize, Constants.CellSize);
        var trophy = Kit.Art("trophy", 0.9f, Shade.High).Node;
        root.Holds(trophy).Add<Collider>();
        return root.Add<GoalPieceView>(view => view.animator = root.Add<Animator>()
            .Has("idle")
            .Has("crash", () => new Sequence(trophy)
                .Append(trophy.ScaleTo(1.25f, 0.15f, Ease.OutBack))
                .Append(trophy.ScaleTo(1, 0.2f)))).Node;
    }

    public override async Task OnCreate(View? view, DrawMode drawMode)
    {
        await base.OnCreate(view, drawMode);
        IsAlreadyActive = false;
        animator.Play("idle");
    }

    public Task OnActive(bool isActive)
    {
        if (isActive && !IsAlreadyActive)
        {
            IsAlreadyActive = true;
            animator.Play("crash");
        }
        return Task.CompletedTask;
    }

    public void OnClick() => TileView?.View?.OnClickEntity(Entity);

    void IColliderClick.WhenColliderClicked()
    {
        if (DrawMode == DrawMode.Game && CanMouseDown()) OnClick();
    }
}
