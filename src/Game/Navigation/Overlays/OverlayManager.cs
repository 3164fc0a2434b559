namespace KestromModule.Ombrel;

/// <summary>Switches overlays on and off by name. An unknown name is the caller's error.</summary>
public static class OverlayManager
{
    sealed class State { public readonly Dictionary<string, OverlayHandler> Overlays = []; }

    static Dictionary<string, OverlayHandler> overlays => Run.Get<State>().Overlays;

    public static void Show(string name, object? param = null)
    {
        var overlay = overlays[name];
        if (overlay.Node.Active) return;
        overlay.Node.Active = true;
        overlay.OnWillEnter(param);
        overlay.OnDidEnter(param);
    }

    public static void Close(string name)
    {
        var overlay = overlays[name];
        if (!overlay.Node.Active) return;
        overlay.OnWillLeave();
        overlay.OnDidLeave();
        overlay.Node.Active = false;
    }

    public static void Add(string name, OverlayHandler overlay) => overlays.Add(name, overlay);
    public static void Remove(string name) => overlays.Remove(name);
    public static bool IsActive(string name) => overlays[name].Node.Active;
}
