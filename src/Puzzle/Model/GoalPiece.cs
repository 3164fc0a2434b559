namespace Tessaro;

/// May enter the row and never matches.
public class GoalPiece(EntityModel model) : Entity(model)
{
    public override GoalPiece Clone() => new(Model.Clone());
}
