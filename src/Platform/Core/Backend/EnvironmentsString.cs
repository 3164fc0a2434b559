namespace KestromPlatform.KelvarConfig;

/// <summary>The environments' names in files and stored keys.</summary>
public static class EnvironmentsString
{
    public const string Staging = "staging";
    public const string Production = "production";
    public const string Development = "dev";

    public static string From(Environment environment) => environment switch
    {
        Environment.Staging => Staging,
        Environment.Production => Production,
        Environment.Development => Development,
        _ => "",
    };

    public static Environment ToEnv(string? text) => text switch
    {
        Production => Environment.Production,
        Development => Environment.Development,
        _ => Environment.Staging,
    };
}
