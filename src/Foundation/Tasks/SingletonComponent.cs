namespace Pexmora;

/// <summary>A component that exists once and survives changes of scene.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    sealed class State { public T? Instance; }

    static State My => Run.Get<State>();

    /// <summary>The one in the scene, or a new one.</summary>
    public static T Instance
    {
        get
        {
            if (My.Instance.OrNull() is { } known) return known;
            return My.Instance = Scene.First<T>() ?? CreateTemporary();
        }
    }

    static T CreateTemporary()
    {
        Log.Warning($"No instance of {typeof(T).FullName}, a temporary one is created.");
        return new Node("Temp Instance of " + typeof(T).FullName, Scene.Kept.Root).Add<T>();
    }

    protected override void WhenCreated()
    {
        Scene.Keep(Node);
        if (My.Instance.OrNull() is { } first && first != this)
        {
            Log.Error("Destory for SingletonComponent");
            Destroy();
            return;
        }
        My.Instance = (T)this;
        Init();
    }

    /// <summary>Where a subclass sets itself up; called once, on the accepted instance.</summary>
    protected virtual void Init() { }

    /// <summary>Does nothing: `X.Instance.Idle()` makes sure that there is one.</summary>
    public void Idle() { }

    public bool IsValid() => Instance == this;

    protected override void WhenQuitting() => My.Instance = null;
}
