using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>A team as the game reads it.</summary>
sealed record TeamData([property: JsonPropertyName("_id")] string Id, string Name, string Country, int Score, int RequiredLevel, string Type,
    List<string> Members, List<string> Blacklist, string CreatedAt, string UpdatedAt, [property: JsonConverter(typeof(Raw))] string MetaData,
    string Description, [property: JsonIgnore] int Badge)
{
    public int MemberCount => Members.Count;
}
