namespace KestromPlatform.OstrelRace.Template;

public static class OstrelRaceHelper
{
    /// What the last fetch gave. The game's race manager shows it.
    public static OstrelRaceData? LatestData => null;

    public static Task<OstrelRaceData> GetOstrelRaceDataAsync(bool isForceUpdate, CancellationToken cancel = default) =>
        Task.FromResult(new OstrelRaceData());
}
