using System.Text.Json.Serialization;

namespace Tessaro;

/// What a level file holds.
public sealed class LevelData
{
    [JsonRequired] public Level level = new();
}
