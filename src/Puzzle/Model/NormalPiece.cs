namespace Tessaro;

/// <summary>The coloured kart that the player sends into the row.</summary>
public class NormalPiece(EntityModel model) : Entity(model)
{
    public override NormalPiece Clone() => new(Model.Clone());
}
