namespace Fennoway.Engine;

public enum CloudFetch
{
    Success,
    /// <summary>An earlier one is still on its way.</summary>
    Pending,
    /// <summary>Asked too often of late.</summary>
    Throttled,
    Failure,
}

/// <summary>Stands in for the settings that the maker changes from afar. The maker cannot reach this device, so whoever tests sets them.</summary>
public static class CloudSettings
{
    sealed class State
    {
        public Func<Task<CloudFetch>> Fetch = () => Task.FromResult(CloudFetch.Success);
        public readonly Dictionary<string, string> Defaults = [], Known = [];
    }

    static State My => Run.Get<State>();

    /// <summary>What counts until the maker says something else.</summary>
    public static void SetDefault(string key, string value) => My.Defaults[key] = value;
    public static Task<CloudFetch> FetchAsync() => My.Fetch();
    public static string Get(string key) => My.Known.GetValueOrDefault(key) ?? My.Defaults.GetValueOrDefault(key, "");

    public static void Bring(string key, string value) => My.Known[key] = value;
    public static void AnswerFetch(Func<Task<CloudFetch>> answer) => My.Fetch = answer;
}
