namespace KestromModule.PexoPool;

/// <summary>Marks a template and every copy made of it. Pooled items derive from it.</summary>
public class Recycler : Component
{
    public RECYCLE_STATE State = RECYCLE_STATE.PREPARED;
    /// <summary>The name under which the copy was asked for.</summary>
    public string itemName = "";

    public virtual bool IsRecyclable => !Node.Active;
    public virtual void Release() => Node.Active = false;
    public virtual void Reset() => Node.Active = true;

    /// <summary>Free to be handed out.</summary>
    public bool IsPrepared => State == RECYCLE_STATE.PREPARED && IsRecyclable;
}
