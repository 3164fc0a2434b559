namespace Tessaro;

/// <summary>May enter the row and never matches.</summary>
public class GoalPiece(EntityModel model) : Entity(model)
{
    public override GoalPiece Clone() => new(Model.Clone());
}
