using System.Text.Json.Serialization;
using KestromModule.Utility;

namespace KestromModule.StoreUpdateBase;

/// <summary>A version that the maker wants players to have.</summary>
public sealed class VersionSuggestion
{
    /// <summary>Above what there are names for.</summary>
    const int Highest = 6;

    public string? version;
    public int versionCode, priority;
    public string? message;

    [JsonIgnore] public KestromVersion TargetVersion => new(version, versionCode);
    [JsonIgnore] public UpdatePriority UpdatePriority => (UpdatePriority)Math.Clamp(priority, 0, Highest);

    public override string ToString() => $"({version}, {versionCode}, {(UpdatePriority)priority}, {message})";
}
