using System.Globalization;
using System.Text.Json;

namespace Fennoway.Services;

/// <summary>Who is in which team, and how high. The clubs' members are those whom the computer plays.</summary>
sealed class Roster(Wire wire, Store store, Company company)
{
    public const string Tables = """
        CREATE TABLE IF NOT EXISTS team (id TEXT PRIMARY KEY, name TEXT NOT NULL, country TEXT NOT NULL, description TEXT NOT NULL,
            type TEXT NOT NULL, requiredLevel INTEGER NOT NULL, metaData TEXT NOT NULL, createdAt INTEGER NOT NULL, updatedAt INTEGER NOT NULL,
            club INTEGER, score INTEGER NOT NULL DEFAULT 0, badge INTEGER AS (CAST(coalesce(metaData ->> 'badgeIndex', 0) AS INTEGER)));
        CREATE INDEX IF NOT EXISTS teamByScore ON team (score DESC, createdAt);
        CREATE TABLE IF NOT EXISTS member (team TEXT NOT NULL REFERENCES team ON DELETE CASCADE, account TEXT NOT NULL REFERENCES account,
            rank TEXT NOT NULL, name TEXT NOT NULL, score1 INTEGER NOT NULL, score2 INTEGER NOT NULL, metaData TEXT NOT NULL DEFAULT '{}',
            createdAt INTEGER NOT NULL, updatedAt INTEGER NOT NULL, PRIMARY KEY (team, account));
        CREATE UNIQUE INDEX IF NOT EXISTS memberOfOne ON member (account) WHERE rank <> 'Awaiting';
        CREATE INDEX IF NOT EXISTS memberByAccount ON member (account);
        CREATE TABLE IF NOT EXISTS barred (team TEXT NOT NULL REFERENCES team ON DELETE CASCADE, account TEXT NOT NULL, PRIMARY KEY (team, account));
        """;

    public const int Capacity = 50;
    public const string Leader = "Leader", CoLeader = "Co-Leader", Member = "Member", Awaiting = "Awaiting";

    /// <summary>What a player's record says of their team: an SQL expression over a row of "team", which may be missing.</summary>
    public const string TeamInfo = """
        json_object('teamInfo', iif(team.id IS NULL, NULL,
            json_object('teamId', team.id, 'teamName', team.name, 'metaData', json_object('badgeIndex', team.badge))))
        """;

    /// <summary>The clubs that are played by the computer.</summary>
    public void OpenClubs()
    {
        for (var club = 0; club < Company.Clubs; club++)
            store.Do("""
                INSERT OR IGNORE INTO team (id, name, country, description, type, requiredLevel, metaData, createdAt, updatedAt, club)
                VALUES ($id, $name, $country, 'Everybody is welcome.', 'Open', 0, json_object('badgeIndex', $badge), $now, $now, $club)
                """, ("$id", $"club-{club}"), ("$name", Company.ClubName(club)), ("$country", Company.HomeOf(club) ?? ""),
                ("$badge", (club % 12).ToString(CultureInfo.InvariantCulture)), ("$now", wire.Moment), ("$club", club));
    }

    public string? TeamOf(string player) => store.Read("SELECT team FROM member WHERE account = $player AND rank <> 'Awaiting'",
        row => row.GetString(0), ("$player", player)).FirstOrDefault();

    /// <summary>None when they have nothing to do with it.</summary>
    public string? RankOf(string player, string team) => store.Read("SELECT rank FROM member WHERE account = $player AND team = $team",
        row => row.GetString(0), ("$player", player), ("$team", team)).FirstOrDefault();

    public string? NameOf(string player, string team) => store.Read("SELECT name FROM member WHERE account = $player AND team = $team",
        row => row.GetString(0), ("$player", player), ("$team", team)).FirstOrDefault();

    public bool IsOfficer(string player, string team) => RankOf(player, team) is Leader or CoLeader;

    public TeamData? Find(string team) => Select("WHERE id = $team", ("$team", team)).FirstOrDefault();

    /// <summary>The best first. Some clubs are at home wherever they are asked for.</summary>
    public IEnumerable<TeamData> Best(int most, string country, bool isLocal = false, string words = "")
    {
        var (place, name) = (isLocal ? "country IN ($country, '')" : "true", "instr(lower(name), lower($words)) > 0");
        List<TeamData> Those(string which) => Select($"WHERE {place} AND {name} AND {which}", ("$country", country), ("$words", words));
        return Those($"club IS NULL ORDER BY score DESC, createdAt LIMIT {most}").Concat(Those("club IS NOT NULL"))
            .Select(team => team.Country == "" ? team with { Country = country } : team)
            .OrderByDescending(team => team.Score).ThenBy(team => team.CreatedAt, StringComparer.Ordinal).Take(most);
    }

    public List<MemberData> MembersOf(string team) =>
        [.. Members("team = $which AND rank <> 'Awaiting'", team), .. ClubMembers(team).Select((fellow, i) => AsMember(fellow, team, i))];

    /// <summary>The team that they are in, or all that they asked to join.</summary>
    public List<MemberData> RecordsOf(string player) => Members("member.account = $which", player);

    public IEnumerable<Company.Fellow> ClubMembers(string team) => ClubOf(team) is { } club ? company.OfClub(club, wire.Now) : [];

    /// <summary>What their members' records say of them, by their numbers.</summary>
    public List<string> ClubInfos() => store.Read($"SELECT {TeamInfo} FROM team WHERE club IS NOT NULL ORDER BY club", row => row.GetString(0));

    public void Enter(string player, string team, string rank, string name, int score1, int score2)
    {
        // Whoever is in a team awaits no other.
        if (rank != Awaiting) store.Do("DELETE FROM member WHERE account = $player", ("$player", player));
        store.Do("INSERT OR REPLACE INTO member VALUES ($team, $player, $rank, $name, $score1, $score2, '{}', $now, $now)",
            ("$team", team), ("$player", player), ("$rank", rank), ("$name", name), ("$score1", score1), ("$score2", score2), ("$now", wire.Moment));
        Count(team);
    }

    /// <summary>An officer's step: up, down or in.</summary>
    public void SetRank(string player, string team, string rank)
    {
        store.Do("UPDATE member SET rank = $rank, updatedAt = $now WHERE account = $player AND team = $team",
            ("$rank", rank), ("$now", wire.Moment), ("$player", player), ("$team", team));
        store.Do("DELETE FROM member WHERE account = $player AND rank = 'Awaiting'", ("$player", player));
        Count(team);
    }

    /// <summary>The last one closes the team; a leader is followed by the highest member, or the oldest.</summary>
    public void Leave(string player, string team)
    {
        var rank = RankOf(player, team);
        store.Do("DELETE FROM member WHERE account = $player AND team = $team", ("$player", player), ("$team", team));
        if (rank == Leader)
            store.Do("""
                UPDATE member SET rank = 'Leader' WHERE team = $team AND account =
                    (SELECT account FROM member WHERE team = $team AND rank <> 'Awaiting' ORDER BY rank, createdAt LIMIT 1);
                DELETE FROM team WHERE id = $team AND club IS NULL AND NOT EXISTS (SELECT 1 FROM member WHERE team = $team AND rank <> 'Awaiting');
                """, ("$team", team));
        Count(team);
    }

    public void Bar(string player, string team) =>
        store.Do("INSERT OR IGNORE INTO barred VALUES ($team, $player)", ("$team", team), ("$player", player));

    /// <summary>After whatever changes its members or their scores.</summary>
    public void Count(string team) => store.Do("""
        UPDATE team SET updatedAt = $now, score = (SELECT coalesce(sum(score1), 0) FROM member WHERE team = $team AND rank <> 'Awaiting')
        WHERE id = $team
        """, ("$team", team), ("$now", wire.Moment));

    int? ClubOf(string team) => store.Read("SELECT club FROM team WHERE id = $team AND club IS NOT NULL",
        row => (int?)row.GetInt32(0), ("$team", team)).FirstOrDefault();

    List<TeamData> Select(string which, params (string, object?)[] values) => store.Read($"""
        SELECT id, name, country, score, requiredLevel, type, createdAt, updatedAt, metaData, description, badge, club,
            (SELECT json_group_array(account ORDER BY createdAt, rowid) FROM member WHERE team = id AND rank <> 'Awaiting'),
            (SELECT json_group_array(account) FROM barred WHERE team = id)
        FROM team {which}
        """, row =>
        {
            var club = row.IsDBNull(11) ? [] : company.OfClub(row.GetInt32(11), wire.Now).ToList();
            // Whoever claims to have cleared two thousand million levels must not hide the list from all others.
            var score = (int)Math.Clamp(row.GetInt64(3) + club.Sum(fellow => fellow.Level), 0, int.MaxValue);
            return new TeamData(row.GetString(0), row.GetString(1), row.GetString(2), score, row.GetInt32(4), row.GetString(5),
                [.. Texts(row.GetString(12)), .. club.Select(fellow => fellow.Id)], Texts(row.GetString(13)),
                Wire.Iso(row.GetInt64(6)), Wire.Iso(row.GetInt64(7)), row.GetString(8), row.GetString(9), row.GetInt32(10));
        }, values);

    List<MemberData> Members(string which, string value) => store.Read($"""
        SELECT team, member.account, name, rank, score1, score2, createdAt, updatedAt, metaData, ints, floats, strings
        FROM member LEFT JOIN common ON common.account = member.account WHERE {which} ORDER BY createdAt
        """, row => new MemberData(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt32(4), row.GetInt32(5),
            Wire.Iso(row.GetInt64(6)), Wire.Iso(row.GetInt64(7)))
        {
            MetaData = row.GetString(8), CommonInt = Raw.Of(row, 9), CommonFloat = Raw.Of(row, 10), CommonString = Raw.Of(row, 11),
        }, ("$which", value));

    static MemberData AsMember(Company.Fellow fellow, string team, int place)
    {
        var rank = place switch { 0 => Leader, 1 => CoLeader, _ => Member };
        return new MemberData(team, fellow.Id, fellow.Name, rank, fellow.Level, fellow.Level, Wire.Iso(fellow.At), Wire.Iso(fellow.At));
    }

    static List<string> Texts(string json) => JsonSerializer.Deserialize(json, Json.Default.ListString)!;
}
