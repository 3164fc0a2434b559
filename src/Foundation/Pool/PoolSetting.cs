namespace KestromModule.PexoPool;

/// <summary>The pool's content: what it knows from the start, and how many copies of it are kept ready.</summary>
public sealed record PoolSetting
{
    public const string AssetName = "PexoPoolSetting";

    /// <summary>Names of templates registered when the pool starts.</summary>
    public string[] templates { get; init; } = [];
    /// <summary>Where templates are looked up before their bare name is tried.</summary>
    public string templatePath { get; init; } = "";
    public List<WarmUpInfo> warmUpInfos { get; init; } = [];
}
