namespace Tessaro;

/// The picture of an entity, as far as the rules send it away.
public interface IEntityView : IEntityEvent
{
    Task DestroyAsync(bool isImmediately, float delay = 0);
}
