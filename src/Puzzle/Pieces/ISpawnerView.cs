namespace Tessaro;

/// <summary>The picture of a spawner: new pieces appear where its root lies.</summary>
public interface ISpawnerView : IEntityEvent
{
    Node SpawnRoot { get; }
}
