namespace KestromPlatform.Base;

/// <summary>Tells plain objects what the window does: one component hears it and passes it on.</summary>
public static class ApplicationEventHelper
{
    const string NodeName = "KestromPlatformBaseApplicationEventHelper";

    sealed class State
    {
        public readonly HashSet<IApplicationEventListener> Listeners = [];
        /// <summary>Walked in every frame: who comes or goes gets a new list, so that the walk needs no copy.</summary>
        public IGuiPassListener[] GuiListeners = [];
    }

    static State My => Run.Get<State>();

    internal static IReadOnlyCollection<IApplicationEventListener> listeners => My.Listeners;
    internal static IGuiPassListener[] guiListeners => My.GuiListeners;

    /// <summary>Called once, before the first scene.</summary>
    public static void Initialize()
    {
        Debugger.Verbose("ApplicationEventHelper.Initialize: creates its component");
        new Node(NodeName, Scene.Kept.Root).Add<ApplicationEventListener>();
    }

    public static void AddListener(IApplicationEventListener listener) => My.Listeners.Add(listener);
    public static void RemoveListener(IApplicationEventListener listener) => My.Listeners.Remove(listener);
    public static void AddGuiListener(IGuiPassListener listener) => My.GuiListeners = [.. My.GuiListeners.Union([listener])];
    public static void RemoveGuiListener(IGuiPassListener listener) => My.GuiListeners = [.. My.GuiListeners.Except([listener])];
}
