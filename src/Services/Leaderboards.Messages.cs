/*
 * Defines what the leaderboards' handlers receive and answer. Requests are filled through setters
 * and start with empty values; answers are built whole from the database and the made-up rivals.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fennoway.Services;

sealed partial class Leaderboards
{
    public record Where { public string Country { get; set; } = ""; }

    public record Entry
    {
        public string Name { get; set; } = "";
        public int Score1 { get; set; }
        public int Score2 { get; set; }
        public string Country { get; set; } = "";
        /// <summary>
        /// When null, Update keeps the stored data.
        /// </summary>
        public Dictionary<string, JsonElement>? MetaData { get; set; }
    }

    public record MetaDataChange
    {
        public List<string>? UserIds { get; set; }
        /// <summary>
        /// When null, unlike in Entry, the stored data is emptied.
        /// </summary>
        public Dictionary<string, JsonElement>? MetaData { get; set; }
    }

    public record TeamChange { public string TeamId { get; set; } = ""; }

    /// <summary>
    /// At only breaks ties between equal scores and is not sent. Rivals keep the {} defaults, as
    /// they have no row in common.
    /// </summary>
    public record Player(string UserId, string Name, int Score1, int Score2, string Country, [property: JsonIgnore] long At,
        [property: JsonConverter(typeof(Raw))] string MetaData, [property: JsonConverter(typeof(Raw))] string CommonInt = "{}",
        [property: JsonConverter(typeof(Raw))] string CommonFloat = "{}", [property: JsonConverter(typeof(Raw))] string CommonString = "{}");

    public record Team(string TeamId, string Name, int Score, int MemberCount, string Country, BadgeData MetaData);
    public record BadgeData(int BadgeIndex);

    public record Players(IEnumerable<Player> Global, IEnumerable<Player> Local) : Answer;
    public record FriendList(IEnumerable<Player> Friends) : Answer;
    public record TeamLists(int Capacity, IEnumerable<Team> Global, IEnumerable<Team> Local) : Answer;
}
