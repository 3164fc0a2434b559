namespace Fennoway.Engine;

/// <summary>The advertisements at the lower edge of the screen.</summary>
public sealed class AdBanners
{
    readonly HashSet<string> made = [];

    public event Action<string, AdInfo>? RevenuePaid;

    /// <summary>In units of 1/160 inch, for the whole width of the screen.</summary>
    public float Height { get; set; } = 50;

    public void Create(string unitId) => made.Add(unitId);

    public void Show(string unitId)
    {
        if (!made.Contains(unitId)) return;
        AdKit.House.Banner(true);
        AdKit.House.Speak(() => RevenuePaid?.Invoke(unitId, AdKit.House.Describe(unitId)));
    }

    public void Hide(string unitId)
    {
        if (made.Contains(unitId)) AdKit.House.Banner(false);
    }

    public void Destroy(string unitId)
    {
        Hide(unitId);
        made.Remove(unitId);
    }
}
