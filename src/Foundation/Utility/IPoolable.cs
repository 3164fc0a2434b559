namespace KestromModule.Utility;

public interface IPoolable
{
    /// <summary>It is about to be handed out.</summary>
    void OnPrepared();
    /// <summary>It was given back.</summary>
    void OnAbandoned();
}
