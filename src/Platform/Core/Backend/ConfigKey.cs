namespace KestromPlatform.KelvarConfig;

/// <summary>The services that have settings.</summary>
public static class ConfigKey
{
    public const string Thessil = "thessil", Syndril = "syndril", CommonDB = "commondb", Ostrel = "ostrel", Lumeth = "lumeth",
        Corvin = "corvin", CorvinChest = "corvinchest", CorvinBattle = "corvinbattle", Brevane = "brevane", LevelPatch = "levelpatch",
        Pellory = "pellory", RemoteConfig = "remoteconfig";
}
