using KestromModule.SimpleJsonBase;
using KestromPlatform.AnalyticsBase;

namespace KestromPlatform.AnalyticsFirebase;

/// <summary>Fetches the counters' settings once in a run. Without a line, those of the last time count.</summary>
public sealed class FirebaseActionEventConfigHelper : ActionEventConfigHelper
{
    const string CONFIG_DATASET_KEY = "ActionEventConfigDataSet";

    ActionEventConfig[] configs = [];

    public override ActionEventConfig[] Configs => configs;
    public override event Action<ActionEventConfigHelper>? OnFetchComplete;

    public override void Init()
    {
        Debugger.Verbose("FirebaseActionEventConfigHelper Init!");
        FirebaseInitializer.InvokeWithInitSafety(() => FetchDataAsync().Forget());
    }

    async Task FetchDataAsync()
    {
        CloudSettings.SetDefault(CONFIG_DATASET_KEY, "[]");
        Debugger.Verbose("Fetching data...");
        var fetched = await FetchAsync();
        Debugger.Verbose(fetched switch
        {
            CloudFetch.Success => "Fetch completed successfully!",
            CloudFetch.Pending => "Latest Fetch call still pending.",
            CloudFetch.Throttled => "Fetch throttled",
            _ => "Fetch failed for unknown reason",
        });
        if (fetched == CloudFetch.Pending) return;
        if (fetched == CloudFetch.Success) SettingsStore.SetString(CONFIG_DATASET_KEY, CloudSettings.Get(CONFIG_DATASET_KEY));
        configs = [.. SettingsStore.Read(CONFIG_DATASET_KEY, SimpleJsonConverter.Deserialize<ActionEventConfig?[]>)?.OfType<ActionEventConfig>() ?? []];
        OnFetchComplete?.Invoke(this);
    }

    static async Task<CloudFetch> FetchAsync()
    {
        try
        {
            return await CloudSettings.FetchAsync();
        }
        catch (Exception e)
        {
            Debugger.Verbose("Fetch encountered an error. " + e.Message);
            return CloudFetch.Failure;
        }
    }
}
