namespace Fennoway.Engine;

public sealed record HostOptions
{
    /// <summary>Where settings and files of the player live; none keeps everything in memory.</summary>
    public string? DataFolder { get; init; }
    /// <summary>The clock moves only with the frames.</summary>
    public bool Stepped { get; init; }
    public Disk Disk { get; init; } = new();
}
