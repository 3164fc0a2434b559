namespace Tessaro;

/// The picture of a spawner: new pieces appear where its root lies.
public interface ISpawnerView : IEntityEvent
{
    Node SpawnRoot { get; }
}
