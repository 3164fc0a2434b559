namespace KestromModule.Ombrel;

/// <summary>Something that can be switched on over any page and popup, beside others.</summary>
public abstract class OverlayHandler : Component, IHandler
{
    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
}
