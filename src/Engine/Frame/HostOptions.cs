namespace Fennoway.Engine;

public sealed record HostOptions
{
    /// Where settings and files of the player live; none keeps everything in memory.
    public string? DataFolder { get; init; }
    /// The clock moves only with the frames.
    public bool Stepped { get; init; }
    public Disk Disk { get; init; } = new();
}
