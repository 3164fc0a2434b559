/*
 * Defines an ad between levels for subclasses to fill in, and makes one through whichever handler
 * was added to CreateInstance. Callers use IsLoaded and IsLoadable, which pass on to the Impl
 * methods, and learn the end of a showing from the Result given to onClosed.
 */
namespace Pexmora.Promotion;

/// <summary>An ad between two levels. The mediation makes it.</summary>
public abstract class Interstitial
{
    /// <summary>What a showing ends with.</summary>
    public enum Result { CLICKED = 0, CLOSED = 1, SHOW_FAILED = 2, NOT_POSSIBLE_TO_SHOW = 3, NOT_LOADED = 4 }

    sealed class State { public Func<string, string, IReadOnlyList<string>, Interstitial?>? CreateInstance; }

    public static event Func<string, string, IReadOnlyList<string>, Interstitial?> CreateInstance
    {
        add => Run.Get<State>().CreateInstance += value;
        remove => Run.Get<State>().CreateInstance -= value;
    }

    public AdManager.AdType AdType => AdManager.AdType.INTERSTITIAL;
    public bool IsLoaded(string zone) => IsLoadedImpl(zone);
    public bool IsLoadable => IsLoadableImpl();

    public abstract bool IsLoadedImpl(string zone);
    public abstract bool IsLoadableImpl();
    public abstract void Initialize();
    public abstract void Load(Action<bool>? onLoaded);
    public abstract void Show(string zone, Action? onShown, Action<Result>? onClosed);
    public abstract void Destroy();
    /// <summary>Who has filled it.</summary>
    public abstract string GetNetworkAdapterName();

    /// <summary>None when nobody serves that network.</summary>
    public static Interstitial? Create(string stype, string key1, IReadOnlyList<string> pID)
    {
        // The result is null if nobody has added a handler or the last one called returns null;
        // answers of earlier handlers are dropped. After the assert that null goes to the caller,
        // who must check for it.
        var interstitial = Run.Get<State>().CreateInstance?.Invoke(stype, key1, pID);
        Debugger.Assert(interstitial != null, "Interstitial.Create Fail : UnknownType " + stype);
        return interstitial;
    }
}
