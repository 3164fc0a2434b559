/*
 * Stores race groups and the human racers in them. Join puts a player into a group that OpenTo
 * finds or that Begin creates, Submit raises their score and Confirm marks the end as seen. Groups
 * are read through Select, which loads the rows first and then each group's players.
 */
namespace Fennoway.Services;

/// <summary>The groups as they are stored. Of the rivals nothing is.</summary>
sealed class RaceBook(Wire wire, Store store)
{
    /// <summary>
    /// The key of racer keeps two players out of one lane. It does not keep a player from being in
    /// a group twice; OpenTo sees to that.
    /// </summary>
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS raceGroup (id INTEGER PRIMARY KEY, season INTEGER NOT NULL, tier INTEGER NOT NULL,
            pace REAL NOT NULL, created INTEGER NOT NULL);
        CREATE INDEX IF NOT EXISTS raceGroupBySeason ON raceGroup (season, tier, created);
        CREATE TABLE IF NOT EXISTS racer (raceGroup INTEGER NOT NULL REFERENCES raceGroup, lane INTEGER NOT NULL,
            account TEXT NOT NULL REFERENCES account, name TEXT NOT NULL, score INTEGER NOT NULL DEFAULT 0, at INTEGER NOT NULL,
            hasConfirmed INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (raceGroup, lane));
        CREATE INDEX IF NOT EXISTS racerByAccount ON racer (account, raceGroup);
        """;

    /// <summary>Later nobody joins a group: the others would be too far ahead.</summary>
    const long Open = 6 * 3600 * 1000L;

    /// <summary>All that they were in, the last one first.</summary>
    public List<RaceGroup> Of(string player, Season season) => Select(
        "season = $season AND id IN (SELECT raceGroup FROM racer WHERE account = $player)", ("$season", season.SeasonNumber), ("$player", player));

    /// <summary>Those whose end they have not confirmed. A race that they joined while the clock was ahead waits for its time.</summary>
    public List<RaceGroup> Running(string player) => Select(
        "season <= $season AND id IN (SELECT raceGroup FROM racer WHERE account = $player AND NOT hasConfirmed)",
        ("$season", Season.At(wire.Moment).SeasonNumber), ("$player", player));

    /// <summary>With others who began not long ago and have all prizes before them, else in a group of their own.</summary>
    public void Join(string player, string name, Season season, int tier, double pace)
    {
        // The pace counts only for a new group; who joins an open one races at the pace of whoever
        // began it. The first player gets lane 1.
        var (group, lane) = OpenTo(player, season, tier) is { FreeLane: { } free } open ? (open.Id, free) : (Begin(season, tier, pace), 1);
        store.Do("INSERT INTO racer (raceGroup, lane, account, name, at) VALUES ($group, $lane, $player, $name, $now)",
            ("$group", group), ("$lane", lane), ("$player", player), ("$name", name), ("$now", wire.Moment));
    }

    /// <summary>
    /// Open is 21,600,000 ms, so a group exactly six hours old is closed. The count leaves out
    /// empty and full groups. Of the newest 20 that match, the first is taken whose leader is not
    /// there yet and in which the player is not already.
    /// </summary>
    RaceGroup? OpenTo(string player, Season season, int tier) => Select("""
        season = $season AND tier = $tier AND created > $since AND (SELECT count(*) FROM racer WHERE raceGroup = id) BETWEEN 1 AND $size - 1
        """, ("$season", season.SeasonNumber), ("$tier", tier), ("$since", wire.Moment - Open), ("$size", Season.GroupSize))
        .Find(group => !group.Standings[0].IsThere && group.Find(player) == null);

    /// <summary>
    /// The new group is empty until Join inserts its racer.
    /// </summary>
    long Begin(Season season, int tier, double pace) => store.Read(
        "INSERT INTO raceGroup (season, tier, pace, created) VALUES ($season, $tier, $pace, $now) RETURNING id", row => row.GetInt64(0),
        ("$season", season.SeasonNumber), ("$tier", tier), ("$pace", pace), ("$now", wire.Moment))[0];

    /// <summary>A lower score changes nothing.</summary>
    public void Submit(RaceGroup group, string player, string name, int score) => store.Do("""
        UPDATE racer SET name = $name, at = iif($score > score, $now, at), score = max($score, score)
        WHERE raceGroup = $group AND account = $player
        """, ("$name", name), ("$score", score), ("$now", wire.Moment), ("$group", group.Id), ("$player", player));

    /// <summary>
    /// From then on Running leaves the group out for this player, while Of still finds it.
    /// </summary>
    public void Confirm(RaceGroup group, string player) =>
        store.Do("UPDATE racer SET hasConfirmed = 1 WHERE raceGroup = $group AND account = $player", ("$group", group.Id), ("$player", player));

    /// <summary>The newest first. More are never looked at.</summary>
    List<RaceGroup> Select(string which, params (string, object?)[] values)
    {
        // The text in which becomes part of the SQL, so values belong in the parameters. Ids grow
        // with each new group, which makes the highest the newest. The players start as an empty
        // list and are filled in below, once this query has been read to its end.
        var groups = store.Read($"SELECT id, season, tier, pace, created FROM raceGroup WHERE {which} ORDER BY id DESC LIMIT 20", row =>
            new RaceGroup(row.GetInt64(0), new Season(row.GetInt32(1), wire.Moment, row.GetInt64(4)), row.GetInt32(2), row.GetDouble(3), []), values);
        return [.. groups.Select(group => group with { Players = PlayersOf(group.Id) })];
    }

    /// <summary>
    /// The left joins keep racers without a team, and Awaiting is ruled out in the join for the
    /// same reason. The team's data is laid over an object that holds the lane number. The rows
    /// come in no promised order.
    /// </summary>
    List<RaceGroup.Racer> PlayersOf(long group) => store.Read($"""
        SELECT racer.account, racer.name, lane, racer.score, at, json_patch(json_object('laneNumber', lane), {Roster.TeamInfo}), hasConfirmed
        FROM racer LEFT JOIN member ON member.account = racer.account AND rank <> 'Awaiting' LEFT JOIN team ON team.id = member.team
        WHERE raceGroup = $group
        """, row => new RaceGroup.Racer(row.GetString(0), row.GetString(1), row.GetInt32(2), row.GetInt32(3), row.GetInt64(4), row.GetString(5),
            IsPlayer: true, HasConfirmed: row.GetBoolean(6)), ("$group", group));
}
