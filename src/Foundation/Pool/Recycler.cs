namespace KestromModule.PexoPool;

/// Marks a template and every copy made of it. Pooled items derive from it.
public class Recycler : Component
{
    public RECYCLE_STATE State = RECYCLE_STATE.PREPARED;
    /// The name under which the copy was asked for.
    public string itemName = "";

    public virtual bool IsRecyclable => !Node.Active;
    public virtual void Release() => Node.Active = false;
    public virtual void Reset() => Node.Active = true;

    /// Free to be handed out.
    public bool IsPrepared => State == RECYCLE_STATE.PREPARED && IsRecyclable;
}
