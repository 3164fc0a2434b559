using System.Text.Json;
using System.Text.Json.Serialization;

namespace Fennoway.Services;

/// <summary>Everything that is read or written. Known at build time, it costs the game's start nothing.
/// What is read has setters: with "init", members that the game leaves out would lose their empty values.
/// Deeper things would go out with others' lists, where the game's reader gives up.</summary>
[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase, Converters = [typeof(EmptyForNull)], MaxDepth = 16)]
[JsonSerializable(typeof(Answer)), JsonSerializable(typeof(Nothing)), JsonSerializable(typeof(List<string>))]
[JsonSerializable(typeof(Dictionary<string, int>)), JsonSerializable(typeof(Dictionary<string, float>))]
[JsonSerializable(typeof(Dictionary<string, string>)), JsonSerializable(typeof(Dictionary<string, JsonElement>))]
[JsonSerializable(typeof(Accounts.Credentials)), JsonSerializable(typeof(Accounts.Social))]
[JsonSerializable(typeof(Accounts.Created)), JsonSerializable(typeof(Accounts.Entered)), JsonSerializable(typeof(Accounts.Linked))]
[JsonSerializable(typeof(CloudSave.SaveState)), JsonSerializable(typeof(CloudSave.Loaded)), JsonSerializable(typeof(CloudSave.Stored))]
[JsonSerializable(typeof(KeyValues.Values)), JsonSerializable(typeof(KeyValues.AllValues))]
[JsonSerializable(typeof(Races.Question)), JsonSerializable(typeof(Races.Joined)), JsonSerializable(typeof(Races.GroupStandings))]
[JsonSerializable(typeof(Races.Submitted))]
[JsonSerializable(typeof(Races.Documents)), JsonSerializable(typeof(Races.Offers)), JsonSerializable(typeof(Races.Reward))]
[JsonSerializable(typeof(Races.AllRewards))]
[JsonSerializable(typeof(Leaderboards.Where)), JsonSerializable(typeof(Leaderboards.Entry))]
[JsonSerializable(typeof(Leaderboards.MetaDataChange)), JsonSerializable(typeof(Leaderboards.TeamChange))]
[JsonSerializable(typeof(Leaderboards.Players)), JsonSerializable(typeof(Leaderboards.FriendList)), JsonSerializable(typeof(Leaderboards.TeamLists))]
[JsonSerializable(typeof(Teams.Search)), JsonSerializable(typeof(Teams.Founding)), JsonSerializable(typeof(Teams.Rules))]
[JsonSerializable(typeof(Teams.Which))]
[JsonSerializable(typeof(Teams.Joining)), JsonSerializable(typeof(Teams.About))]
[JsonSerializable(typeof(Teams.TeamList)), JsonSerializable(typeof(Teams.Founded)), JsonSerializable(typeof(Teams.TeamRead))]
[JsonSerializable(typeof(Teams.Own))]
[JsonSerializable(typeof(Said)), JsonSerializable(typeof(ChatBook.Log[])), JsonSerializable(typeof(ChatBook.Heart[]))]
[JsonSerializable(typeof(Chat.Id))]
[JsonSerializable(typeof(Chat.Outcome)), JsonSerializable(typeof(Chat.HeartFrom)), JsonSerializable(typeof(Chat.HeartCount))]
[JsonSerializable(typeof(Chat.Gone)), JsonSerializable(typeof(Chat.Kicked))]
sealed partial class Json : JsonSerializerContext;
