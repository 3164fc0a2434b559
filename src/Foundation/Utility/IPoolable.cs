namespace KestromModule.Utility;

public interface IPoolable
{
    /// It is about to be handed out.
    void OnPrepared();
    /// It was given back.
    void OnAbandoned();
}
