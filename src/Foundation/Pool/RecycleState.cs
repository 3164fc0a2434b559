namespace KestromModule.PexoPool;

/// <summary>Whether a pooled copy is free, in use, or given back and about to be free.</summary>
public readonly record struct RECYCLE_STATE(int value)
{
    /// <summary>Given back; waits for the next recycle step.</summary>
    public static readonly RECYCLE_STATE ABANDONED = new(0);
    public static readonly RECYCLE_STATE PREPARED = new(1);
    public static readonly RECYCLE_STATE OCCUPIED = new(2);

    public static bool operator ==(RECYCLE_STATE state, int value) => state.value == value;
    public static bool operator !=(RECYCLE_STATE state, int value) => state.value != value;
    public override int GetHashCode() => value;
}
