namespace KestromModule.Utility;

/// <summary>A data file of which the game has exactly one. Nothing uses it yet.</summary>
public abstract class SingletonAssetBase<T> where T : SingletonAssetBase<T>, new()
{
    sealed class State { public T? instance; }

    public static T? Instance => Run.Get<State>().instance ?? Load();

    public static T? Load()
    {
        // Only the asset itself knows where it lies.
        var loaded = Resources.Json<T>(new T().GetPathUnderResourcesFolder() + ".json");
        Run.Get<State>().instance = loaded;
        loaded?.OnInitialize();
        return loaded;
    }

    protected virtual void OnInitialize() { }
    protected abstract string GetPathUnderResourcesFolder();
}
