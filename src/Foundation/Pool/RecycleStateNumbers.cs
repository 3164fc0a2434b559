/// <summary>The states as plain numbers. Nothing uses it yet.</summary>
public static class RECYCLE_STATE
{
    public const int ABANDONED = 0;
    public const int PREPARED = 1;
    public const int OCCUPIED = 2;
}
