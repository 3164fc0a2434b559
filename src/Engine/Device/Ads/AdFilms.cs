namespace Fennoway.Engine;

/// <summary>The advertisements of one kind that fill the screen: those between two levels, or those for a reward.</summary>
public sealed class AdFilms(bool hasReward)
{
    readonly HashSet<string> ready = [];

    /// <summary>On whatever thread the network has.</summary>
    public event Action<AdReport>? Told;
    /// <summary>Told the unit, too.</summary>
    public event Action<string, AdInfo>? RevenuePaid;

    public bool IsReady(string unitId) => ready.Contains(unitId);
    public void Load(string unitId) => LoadAsync(AdKit.House, unitId).Forget();
    public void Show(string unitId) => ShowAsync(AdKit.House, unitId).Forget();

    /// <summary>What a network may say at any time; whoever tests says it in its place.</summary>
    public void Tell(AdNews news, string unitId, string reason = "") =>
        AdKit.House.Speak(() => FrameLoop.Guard(Told, new AdReport(news, AdKit.House.Describe(unitId), reason == "" ? 0 : -1, reason)));

    async Task LoadAsync(HouseNetwork house, string unitId)
    {
        await Frame.Delay(house.LoadMilliseconds);
        if (house.HasAds) ready.Add(unitId);
        if (house.HasAds) Tell(AdNews.Loaded, unitId);
        else Tell(AdNews.LoadFailed, unitId, "No fill");
    }

    async Task ShowAsync(HouseNetwork house, string unitId)
    {
        if (!ready.Remove(unitId) || house.Film is not { } film)
        {
            Tell(AdNews.DisplayFailed, unitId, "Not ready");
            return;
        }
        Tell(AdNews.Displayed, unitId);
        house.Speak(() => FrameLoop.Guard(() => RevenuePaid?.Invoke(unitId, house.Describe(unitId))));
        if (await house.PlayAsync(film, hasReward) && hasReward) Tell(AdNews.ReceivedReward, unitId);
        Tell(AdNews.Hidden, unitId);
    }
}
