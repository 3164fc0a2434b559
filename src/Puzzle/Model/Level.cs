using System.Text.Json.Serialization;

namespace Tessaro;

/// <summary>The board of one phase.</summary>
public sealed class Level : ICloneable<Level>
{
    /// <summary>In index order.</summary>
    [JsonRequired] public TileModel[] tiles = [.. Enumerable.Range(0, Constants.Width * Constants.Height).Select(i => new TileModel { index = i, isOpened = true })];
    /// <summary>What the open pieces and the spawners draw their colours from.</summary>
    public ColorIndex[]? colorCandidates = [];
    public bool isHard;

    public Level Clone() => new()
    {
        tiles = [.. tiles.Select(tile => tile.Clone())],
        colorCandidates = colorCandidates?.ToArray(),
        isHard = isHard,
    };
}
