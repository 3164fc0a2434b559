namespace KestromModule.PexoPool;

/// <summary>Watches how many copies the game uses, to know how many to have ready.</summary>
public interface IPoolRecorder
{
    void WriteProfile();
}
