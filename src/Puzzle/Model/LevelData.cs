using System.Text.Json.Serialization;

namespace Tessaro;

/// <summary>What a level file holds.</summary>
public sealed class LevelData
{
    [JsonRequired] public Level level = new();
}
