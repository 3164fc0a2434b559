namespace Tessaro;

/// <summary>Like the visible cover, but it hides what lies beneath.</summary>
public sealed class InvisibleCover(EntityModel model) : Entity(model)
{
    public override InvisibleCover Clone() => new(Model.Clone());
    public override bool PreventTouch => true;
    public override bool CanPassThrough => false;
    public override bool CanBeHit => true;
    public override HitResultInfo Hit() => new(HitResult.Destroyed, prevent: true);
}
