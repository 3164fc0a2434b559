namespace Tessaro;

/// <summary>The picture of an entity, as far as the rules send it away.</summary>
public interface IEntityView : IEntityEvent
{
    Task DestroyAsync(bool isImmediately, float delay = 0);
}
