namespace Pexmora.Promotion;

/// One ad unit, as the configuration lists it.
public sealed class Order
{
    public string adNetwork = "";
    public AdManager.AdType adType;
    /// The unit's key; "none" or nothing turns it off.
    public string primaryKey = "";
    public List<string> placementID = [];
    public string label = "";

    public bool IsOff => primaryKey == "" || primaryKey.Equals("none", StringComparison.OrdinalIgnoreCase);
}
