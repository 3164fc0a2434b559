namespace Fennoway.Game;

/// <summary>A button at the side of the main page that is there only while it makes sense.</summary>
public abstract class SideBarIcon : Component
{
    public abstract bool CanShow { get; }
    public virtual void AddListener() { }
    public virtual void RemoveListener() { }
    public virtual void Redraw() { }
}
