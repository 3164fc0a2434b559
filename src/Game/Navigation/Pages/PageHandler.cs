namespace KestromModule.Ombrel;

/// <summary>A page that fills the screen. Its node's name is the name it is opened by.</summary>
public abstract class PageHandler : Component, IPageHandler
{
    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
    public virtual void OnEscape() { }

    public void Show() => Node.Active = true;
    public void Hide() => Node.Active = false;
    public string GetName() => Node.Name;
}
