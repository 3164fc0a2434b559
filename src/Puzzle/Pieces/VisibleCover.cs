namespace Tessaro;

/// <summary>Goes at the first blow; until then nothing beneath it can leave or let through.</summary>
public sealed class VisibleCover(EntityModel model) : Entity(model)
{
    public override VisibleCover Clone() => new(Model.Clone());
    public override bool PreventTouch => true;
    public override bool CanPassThrough => false;
    public override bool CanBeHit => true;
    public override HitResultInfo Hit() => new(HitResult.Destroyed, prevent: true);
}
