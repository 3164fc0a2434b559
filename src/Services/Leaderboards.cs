/*
 * Ranks players by score1, and those with equal scores by who reached theirs first. Humans come
 * from the table player, rivals from Company by way of RivalsFor, and Best merges the two for List
 * and Friends. Update stores a player's scores and also notes the first level of each day, from
 * which PaceOf works out their speed. Lists of teams come from Roster alone.
 */
using System.Text.Json;

namespace Fennoway.Services;

/// <summary>Who has cleared the most levels. What is said of teams comes from the teams themselves.</summary>
sealed partial class Leaderboards(Wire wire, Store store, Roster roster, Company company)
{
    /// <summary>
    /// firstOfDay holds the level at a player's first update of each day. Level 10 on day 100 and
    /// 16 on day 102 give PaceOf (6 + 6) / (2 + 2) = 3 levels a day; no rows give 6 / 2, also 3.
    /// </summary>
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS player (id TEXT PRIMARY KEY REFERENCES account, name TEXT NOT NULL,
            score1 INTEGER NOT NULL, score2 INTEGER NOT NULL, country TEXT NOT NULL, at INTEGER NOT NULL, metaData TEXT NOT NULL DEFAULT '{}');
        CREATE INDEX IF NOT EXISTS playerByScore ON player (score1 DESC, at);
        CREATE INDEX IF NOT EXISTS playerByCountry ON player (country, score1 DESC, at);
        CREATE TABLE IF NOT EXISTS firstOfDay (account TEXT NOT NULL, day INTEGER NOT NULL, level INTEGER NOT NULL, PRIMARY KEY (account, day));
        """;

    /// <summary>The game shows no place beyond.</summary>
    const int Places = 1000;
    /// <summary>How many days of a player's progress are kept.</summary>
    const int Remembered = 14;

    public void Map()
    {
        wire.Known<Where>("/lumeth/players/list", List);
        wire.Known<Nothing>("/lumeth/players/friends", Friends);
        wire.Known<Entry>("/lumeth/players/update", Update);
        wire.Known<MetaDataChange>("/lumeth/players/updateMetaData", UpdateMetaData);
        wire.Known<Where>("/lumeth/teams/list", ListTeams);
        wire.Known<TeamChange>("/lumeth/teams/update", UpdateTeam);
    }

    /// <summary>How many levels a day they cleared lately. As if they had cleared 3 on each of two days before: one long evening says
    /// little.</summary>
    public double PaceOf(string player) => store.Read("""
        SELECT (6 + ifnull(max(level) - min(level), 0)) / (2.0 + ifnull(max(day) - min(day), 0)) FROM firstOfDay WHERE account = $player
        """, row => row.GetDouble(0), ("$player", player))[0];

    Answer List(string player, Where where)
    {
        // Rivals without a country have been given the asked one here, so they pass the filter for
        // the local list as well.
        var rivals = RivalsFor(where.Country).ToList();
        return new Players(
            Best(BestHumans(), rivals),
            Best(Humans($"WHERE country = $which ORDER BY score1 DESC, at LIMIT {Places}", where.Country),
                rivals.Where(rival => rival.Country == where.Country)));
    }

    /// <summary>All who play here, since these services are for friends, and those of the same club. None for who is here alone.</summary>
    Answer Friends(string player, Nothing _)
    {
        var mates = roster.ClubMembers(roster.TeamOf(player) ?? "").Select(mate => mate.Id).ToHashSet();
        var friends = Best(BestHumans(), RivalsFor("").Where(rival => mates.Contains(rival.UserId))).ToList();
        // The player is among the best humans, too; a list with nobody else in it is answered as
        // empty.
        return new FriendList(friends.Exists(friend => friend.UserId != player) ? friends : []);
    }

    /// <summary>
    /// The time moves only when score1 changes, so a new name does not cost a place among equals.
    /// The right-hand sides see the old row, whatever their order. A later update on the same day
    /// leaves firstOfDay alone. On day 20000 the days 19987 to 20000 stay; later ones, left by a
    /// clock that was ahead, go too.
    /// </summary>
    Answer Update(string player, Entry entry)
    {
        Refusal.Unless(Wire.CanBeShown(entry.Name, entry.Country), "invalid input");
        store.Do("""
            INSERT INTO player VALUES ($player, $name, $score1, $score2, $country, $at, coalesce($metaData, '{}'))
            ON CONFLICT DO UPDATE SET name = excluded.name, country = excluded.country, score2 = excluded.score2,
                metaData = coalesce($metaData, metaData), at = iif(excluded.score1 = score1, at, excluded.at), score1 = excluded.score1;
            INSERT OR IGNORE INTO firstOfDay VALUES ($player, $day, $score1);
            DELETE FROM firstOfDay WHERE account = $player AND day NOT BETWEEN $day - $remembered + 1 AND $day;
            """, ("$player", player), ("$name", entry.Name), ("$country", entry.Country), ("$score1", entry.Score1), ("$score2", entry.Score2),
            ("$metaData", TextOf(entry.MetaData)), ("$at", wire.Moment), ("$day", wire.Moment / 86_400_000), ("$remembered", Remembered));
        return new Answer();
    }

    Answer UpdateMetaData(string player, MetaDataChange change)
    {
        // No ids, or only the player's own: nobody changes the data of others.
        Refusal.Unless(change.UserIds is null or [] || change.UserIds.All(id => id == player), "not authorized");
        store.Do("UPDATE player SET metaData = $metaData WHERE id = $player", ("$player", player), ("$metaData", TextOf(change.MetaData) ?? "{}"));
        return new Answer();
    }

    Answer ListTeams(string player, Where where)
    {
        IEnumerable<Team> Best(bool isLocal) => roster.Best(Places, where.Country, isLocal)
            .Select(team => new Team(team.Id, team.Name, team.Score, team.MemberCount, team.Country, new BadgeData(team.Badge)));
        return new TeamLists(Roster.Capacity, Best(isLocal: false), Best(isLocal: true));
    }

    /// <summary>Everything that could be said of a team is known from the team itself.</summary>
    Answer UpdateTeam(string player, TeamChange change)
    {
        // A player without a team is refused even with an empty TeamId, since null does not equal
        // it.
        Refusal.Unless(roster.TeamOf(player) == change.TeamId, "not authorized");
        return new Answer();
    }

    /// <summary>
    /// A thousand humans are enough to start from: adding rivals can only push somebody down, never
    /// bring up a human from beyond that place.
    /// </summary>
    static IEnumerable<Player> Best(IEnumerable<Player> humans, IEnumerable<Player> rivals) =>
        humans.Concat(rivals).OrderByDescending(player => player.Score1).ThenBy(player => player.At).Take(Places);

    List<Player> BestHumans() => Humans($"ORDER BY score1 DESC, at LIMIT {Places}");

    /// <summary>
    /// The text in which becomes part of the SQL, so only fixed texts may go there; what a caller
    /// sends goes into value. The limit applies before the joins. Awaiting is excluded in the join
    /// and not in a WHERE, so that those who wait for a team still appear, without one.
    /// </summary>
    List<Player> Humans(string which, string value = "") => store.Read($"""
        SELECT best.id, best.name, best.score1, best.score2, best.country, at, json_patch(best.metaData, {Roster.TeamInfo}),
            ints, floats, strings
        FROM (SELECT * FROM player {which}) best LEFT JOIN common ON common.account = best.id
            LEFT JOIN member ON member.account = best.id AND rank <> 'Awaiting' LEFT JOIN team ON team.id = member.team
        """, row => new Player(row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetString(4), row.GetInt64(5),
            row.GetString(6), Raw.Of(row, 7), Raw.Of(row, 8), Raw.Of(row, 9)), ("$which", value));

    IEnumerable<Player> RivalsFor(string country)
    {
        // Fetched once for all rivals, then looked up by club number.
        var clubs = roster.ClubInfos();
        return company.At(wire.Now).Select(fellow => new Player(fellow.Id, fellow.Name, fellow.Level, fellow.Level,
            fellow.Country ?? country, fellow.At, fellow.Club is { } club ? clubs[club] : "{}"));
    }

    /// <summary>
    /// Null stays null, so that Update can tell data that was not sent from data that is empty.
    /// </summary>
    static string? TextOf(Dictionary<string, JsonElement>? metaData)
    {
        var text = metaData == null ? null : JsonSerializer.Serialize(metaData, Json.Default.DictionaryStringJsonElement);
        return Wire.CanBeShown(text ?? "") ? text : throw new Refusal("invalid input");
    }
}
