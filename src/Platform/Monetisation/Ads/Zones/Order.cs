namespace Pexmora.Promotion;

/// <summary>One ad unit, as the configuration lists it.</summary>
public sealed class Order
{
    public string adNetwork = "";
    public AdManager.AdType adType;
    /// <summary>The unit's key; "none" or nothing turns it off.</summary>
    public string primaryKey = "";
    public List<string> placementID = [];
    public string label = "";

    public bool IsOff => primaryKey == "" || primaryKey.Equals("none", StringComparison.OrdinalIgnoreCase);
}
