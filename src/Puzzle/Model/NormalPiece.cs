namespace Tessaro;

/// The coloured kart that the player sends into the row.
public class NormalPiece(EntityModel model) : Entity(model)
{
    public override NormalPiece Clone() => new(Model.Clone());
}
