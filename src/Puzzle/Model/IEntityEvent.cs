using System.Numerics;

namespace Tessaro;

/// <summary>The view of one entity. Nothing of the rules waits for its tasks.</summary>
public interface IEntityEvent
{
    Task OnUpdate();
    Task OnMake(Vector3 fromPosition);
    Task OnMove(Tile fromTile, Tile toTile);
}
