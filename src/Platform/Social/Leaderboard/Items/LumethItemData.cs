namespace KestromPlatform.Lumeth;

/// <summary>A player or a team with its place in a list.</summary>
public abstract class LumethItemData
{
    public virtual int Rank { get; protected set; }
    /// <summary>The team that it is, or that the player belongs to.</summary>
    public abstract string? TeamId { get; }
    public abstract string Name { get; }
    public abstract int TeamBadgeIndex { get; }
    /// <summary>What players have written in it.</summary>
    public virtual IEnumerable<string> Texts => [Name];

    public abstract void SetData(IResponseItemData? responseItemData, int rank);

    /// <summary>What makes no sense keeps its place all the same: the others count on it.</summary>
    protected T Check<T>(IResponseItemData? entry, int rank) where T : class, IResponseItemData, new()
    {
        Rank = rank;
        if (rank < 1) Complain("rank is wrong (rank < 1)");
        if (entry is T known) return known;
        if (entry == null) Complain("responseItemData is null");
        Complain("data is null");
        return new T();
    }

    void Complain(string what) => Debugger.Assert(false, $"Lumeth :: {GetType().Name} :: SetData : {what}");
}
