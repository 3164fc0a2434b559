namespace KestromModule.PexoPool;

/// Watches how many copies the game uses, to know how many to have ready.
public interface IPoolRecorder
{
    void WriteProfile();
}
