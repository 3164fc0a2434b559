namespace KestromPlatform.Lumeth.Template;

/// <summary>Draws the list that was chosen.</summary>
public abstract class LeaderboardHandlerBase : Component
{
    public virtual void Activate() => Node.Active = true;

    public virtual void Deactivate()
    {
        Abandon();
        Node.Active = false;
    }

    public virtual void Redraw(Group groupType, SubGroup subGroupType) { }
    public abstract void Abandon();
}
