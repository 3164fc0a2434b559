namespace KestromModule.PexoPool;

/// The pool's content: what it knows from the start, and how many copies of it are kept ready.
public sealed record PoolSetting
{
    public const string AssetName = "PexoPoolSetting";

    /// Names of templates registered when the pool starts.
    public string[] templates { get; init; } = [];
    /// Where templates are looked up before their bare name is tried.
    public string templatePath { get; init; } = "";
    public List<WarmUpInfo> warmUpInfos { get; init; } = [];
}
