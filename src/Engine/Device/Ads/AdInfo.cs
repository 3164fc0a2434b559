namespace Fennoway.Engine;

/// One advertisement, as its network describes it. The income is in US dollars.
public sealed record AdInfo(string UnitId, string Network, string Creative = "", string Placement = "", string NetworkPlacement = "", double Revenue = 0);
