using System.Text.Json.Serialization;

namespace Tessaro;

/// The board of one phase.
public sealed class Level : ICloneable<Level>
{
    /// In index order.
    [JsonRequired] public TileModel[] tiles = [.. Enumerable.Range(0, Constants.Width * Constants.Height).Select(i => new TileModel { index = i, isOpened = true })];
    /// What the open pieces and the spawners draw their colours from.
    public ColorIndex[]? colorCandidates = [];
    public bool isHard;

    public Level Clone() => new()
    {
        tiles = [.. tiles.Select(tile => tile.Clone())],
        colorCandidates = colorCandidates?.ToArray(),
        isHard = isHard,
    };
}
