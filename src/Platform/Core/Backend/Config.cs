using System.Text.Json;
using System.Text.Json.Nodes;
using KestromModule.ConfigurationSystem;

namespace KestromPlatform.KelvarConfig;

/// <summary>The settings of all services, for each environment. Whoever asks for what is not there gets nothing and a line in the log.</summary>
public sealed class Config
{
    public string TargetEnv = "";
    public Dictionary<string, JsonElement> configs = [];

    public Dictionary<string, JsonElement>? GetEnvironmentConfig(Environment environment)
    {
        if (configs.TryGetValue(EnvironmentsString.From(environment), out var services)) return services.Deserialize<Dictionary<string, JsonElement>>();
        Debugger.Error("------- not contains env key : " + EnvironmentsString.From(environment));
        return null;
    }

    /// <summary>The services that have settings there.</summary>
    public IEnumerable<string>? GetConfigKeys(Environment environment)
    {
        var name = EnvironmentsString.From(environment);
        try
        {
            if (GetEnvironmentConfig(environment) is { } services) return services.Keys;
            Debugger.Error("------- envConfig is null " + name);
        }
        catch (JsonException)
        {
            Debugger.Error("fail load config // env : " + name);
        }
        return null;
    }

    public T? GetConfig<T>(Environment environment, string key) where T : class
    {
        var name = EnvironmentsString.From(environment);
        try
        {
            var services = GetEnvironmentConfig(environment);
            Debugger.Assert(services != null, "------- envConfig is null " + name);
            if (services == null) return null;
            if (services.TryGetValue(key, out var settings)) return JsonConverter.Deserialize<T>(WithWholeAddresses(settings));
            Debugger.Verbose("------- not contains config key : " + key);
        }
        catch (JsonException e)
        {
            Debugger.Assert(false, $"fail load config // env : {name}, key : {key}\n{e.Message}");
        }
        return null;
    }

    static string WithWholeAddresses(JsonElement settings)
    {
        var text = settings.GetRawText();
        if (settings.ValueKind != JsonValueKind.Object) return text;
        var all = JsonNode.Parse(text)!.AsObject();
        foreach (var setting in settings.EnumerateObject().Where(setting => setting.Value.ValueKind == JsonValueKind.String))
            all[setting.Name] = ServicesAddress.Of(setting.Value.GetString()!);
        return all.ToJsonString();
    }
}
