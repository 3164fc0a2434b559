namespace KestromPlatform.OstrelRace.Template;

public static class OstrelRaceHelper
{
    public static Task<OstrelRaceData> GetOstrelRaceDataAsync(bool isForceUpdate, CancellationToken cancel = default) =>
        Task.FromResult(new OstrelRaceData());
}
