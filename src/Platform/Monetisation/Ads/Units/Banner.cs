/*
 * Defines what the game can ask of a banner and leaves the work to a subclass. Create finds that
 * subclass by asking the handlers of CreateInstance, which must be added before, and the Is
 * properties pass on to the Impl methods.
 */
namespace Pexmora.Promotion;

/// <summary>The ad at an edge of the screen. The mediation makes it.</summary>
public abstract class Banner
{
    /// <summary>
    /// Held by Run instead of a static field, so adding, removing and creating must all go through
    /// Run.Get to meet the same handlers.
    /// </summary>
    sealed class State { public Func<string, bool, string, AdSize, Banner?>? CreateInstance; }

    public static event Func<string, bool, string, AdSize, Banner?> CreateInstance
    {
        add => Run.Get<State>().CreateInstance += value;
        remove => Run.Get<State>().CreateInstance -= value;
    }

    public bool bannerOnBottom = true;
    public AdManagerCallbackListener admanagerCallback = new();

    public AdManager.AdType AdType => AdManager.AdType.BANNER;
    public bool IsLoaded => IsLoadedImpl();
    public bool IsLoadable => IsLoadableImpl();
    public bool IsVisible => IsVisibleImpl();
    public bool IsHidden => IsHiddenImpl();

    public abstract void Reload();
    public abstract void Initialize();
    public abstract void Load(Action<bool>? onLoaded);
    public abstract int GetBannerHeightInPixel();
    public abstract void Show();
    public abstract void Destroy();
    public abstract void Hide();
    public abstract bool IsVisibleImpl();
    public abstract bool IsLoadableImpl();
    public abstract bool IsLoadedImpl();
    public abstract bool IsHiddenImpl();

    /// <summary>None when nobody serves that network.</summary>
    public static Banner? Create(string stype, string key1, AdSize bannerSize = AdSize.None, bool bannerOnBottom = true)
    {
        // Without a handler this is null. With several, each one is called and the last one's
        // answer counts.
        var banner = Run.Get<State>().CreateInstance?.Invoke(stype, bannerOnBottom, key1, bannerSize);
        Debugger.Assert(banner != null, "Banner.Create Fail : UnknownType " + stype);
        banner?.bannerOnBottom = bannerOnBottom;
        return banner;
    }
}
