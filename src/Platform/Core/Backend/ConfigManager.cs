using System.Text.Json;

namespace KestromPlatform.KelvarConfig;

/// <summary>Where the maker's services are and how long to wait for them.</summary>
public static class ConfigManager
{
    const string FileName = "kelvar.configuration";

    sealed class State
    {
        public Config? Config;
        public Environment targetEnv;
        public Action<Environment>? ChangeTargetEnvironment;
    }

    static State My => Run.Get<State>();

    /// <summary>Whoever keeps settings reads them anew.</summary>
    public static event Action<Environment> OnChangeTargetEnvironment
    {
        add => My.ChangeTargetEnvironment += value;
        remove => My.ChangeTargetEnvironment -= value;
    }

    /// <summary>None while it cannot be read; it is tried again each time. A test sets its own.</summary>
    public static Config? Config { get => My.Config ??= Load(); set => My.Config = value; }

    /// <summary>Setting it tells the services; what the file says stays.</summary>
    public static Environment TargetEnvironment
    {
        get => EnvironmentsString.ToEnv(Config?.TargetEnv);
        set
        {
            My.targetEnv = value;
            My.ChangeTargetEnvironment?.Invoke(value);
        }
    }

    public static IEnumerable<string>? TargetServices => Config?.GetConfigKeys(TargetEnvironment);

    public static T? GetConfig<T>(string key) where T : class => GetConfig<T>(TargetEnvironment, key);
    public static T? GetConfig<T>(Environment environment, string key) where T : class => Config?.GetConfig<T>(environment, key);

    static Config? Load()
    {
        var text = Resources.Text($"config/{FileName}.json");
        if (text == null) Debugger.Error($"{FileName} not found - {FileName}");
        try
        {
            if (text != null && JsonConverter.Deserialize<Config>(text) is { } config) return config;
        }
        catch (JsonException)
        {
            // Told below, as any other failure.
        }
        Debugger.Error($"load {FileName} fail");
        return null;
    }
}
