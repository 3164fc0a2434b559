namespace Fennoway.Engine;

/// <summary>One advertisement, as its network describes it. The income is in US dollars.</summary>
public sealed record AdInfo(string UnitId, string Network, string Creative = "", string Placement = "", string NetworkPlacement = "", double Revenue = 0);
