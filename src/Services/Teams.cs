using System.Globalization;
using System.Text.Json;

namespace Fennoway.Services;

/// <summary>What players ask of teams, and who may. Everybody vouches for themselves, officers for their team.</summary>
sealed partial class Teams(Wire wire, Store store, Roster roster)
{
    const int MostListed = 100;
    // The game knows them to the letter, each for its call.
    const string Invalid = "Invalid input", BadInput = "invalid input", NotAuthorized = "not authorized", TeamNotFound = "team not found",
        IsMember = "already a registered member.", IsFull = "There is a limit on the number of team members.";

    public void Map()
    {
        wire.Known<Search>("/corvin/teams/list", List, Invalid);
        wire.Known<Founding>("/corvin/teams/create", Create, Invalid);
        wire.Known<Rules>("/corvin/teams/update", Update);
        wire.Known<Which>("/corvin/teams/read", Read, Invalid);
        wire.Known<Joining>("/corvin/teams/members/create", Join);
        wire.Known<Nothing>("/corvin/teams/members/read", ReadOwn);
        wire.Known<About>("/corvin/teams/members/updateScore", UpdateScore);
        wire.Known<About>("/corvin/teams/members/updateRank", UpdateRank);
        wire.Known<About>("/corvin/teams/members/updateMetaData", UpdateMetaData);
        wire.Known<About>("/corvin/teams/members/delete", Delete);
        wire.Known<About>("/corvin/teams/members/refuseJoin", RefuseJoin);
    }

    /// <summary>Those of their country before the others.</summary>
    Answer List(string player, Search search) => new TeamList(Roster.Capacity,
        roster.Best(MostListed, search.Country, words: search.Words).OrderByDescending(team => team.Country == search.Country));

    Answer Create(string player, Founding founding)
    {
        Refusal.Unless(founding.Name.Trim() != "" && IsFine(founding)
            && Wire.CanBeShown(founding.Name, founding.Country, founding.Description, founding.UserName), Invalid);
        Refusal.Unless(roster.TeamOf(player) == null, "Error Some teams have already joined");
        var id = Guid.NewGuid().ToString();
        store.Do("""
            INSERT INTO team (id, name, country, description, type, requiredLevel, metaData, createdAt, updatedAt)
            VALUES ($id, $name, $country, $description, $type, $level, $metaData, $now, $now)
            """, ("$id", id), ("$name", founding.Name), ("$country", founding.Country), ("$description", founding.Description),
            ("$type", founding.Type), ("$level", founding.RequiredLevel), ("$metaData", TextOf(founding.MetaData)), ("$now", wire.Moment));
        roster.Enter(player, id, Roster.Leader, founding.UserName, founding.Score1, founding.Score2);
        return new Founded(id);
    }

    Answer Update(string player, Rules rules)
    {
        Refusal.Unless(IsFine(rules) && Wire.CanBeShown(rules.Description), BadInput);
        var team = roster.TeamOf(player) ?? throw new Refusal("user not found");
        Refusal.Unless(team == rules.TeamId, "team id not matched");
        Refusal.Unless(roster.IsOfficer(player, team), NotAuthorized);
        store.Do("""
            UPDATE team SET description = $description, type = $type, requiredLevel = $level, metaData = $metaData, updatedAt = $now WHERE id = $team
            """, ("$team", team), ("$description", rules.Description), ("$type", rules.Type), ("$level", rules.RequiredLevel),
            ("$metaData", TextOf(rules.MetaData)), ("$now", wire.Moment));
        return new Answer();
    }

    Answer Read(string player, Which which)
    {
        Refusal.Unless(which.TeamId != "", Invalid);
        var team = roster.Find(which.TeamId) ?? throw new Refusal("Team Not Found");
        return new TeamRead(Roster.Capacity, team, roster.MembersOf(team.Id));
    }

    Answer Join(string player, Joining joining)
    {
        Refusal.Unless(joining.TeamId != "" && Wire.CanBeShown(joining.Name), BadInput);
        var team = roster.Find(joining.TeamId) ?? throw new Refusal(TeamNotFound);
        Refusal.Unless(roster.TeamOf(player) == null, IsMember);
        Refusal.Unless(!team.Blacklist.Contains(player), "user is included in the blacklist.");
        Refusal.Unless(joining.Score1 >= team.RequiredLevel, "user level smaller than the required level");
        Refusal.Unless(team.MemberCount < Roster.Capacity, IsFull);
        roster.Enter(player, team.Id, team.Type == "Open" ? Roster.Member : Roster.Awaiting, joining.Name, joining.Score1, joining.Score2);
        return new Answer();
    }

    /// <summary>Who only awaits admission has a record, too.</summary>
    Answer ReadOwn(string player, Nothing _)
    {
        var all = roster.RecordsOf(player);
        var own = all.FirstOrDefault() ?? throw new Refusal("user not found.");
        return new Own(own.Rank != Roster.Awaiting ? own : own with { TeamId = "", WaitingTeams = [.. all.Select(record => record.TeamId)] });
    }

    Answer UpdateScore(string player, About about)
    {
        Refusal.Unless(Wire.CanBeShown(about.UserName), BadInput);
        Refusal.Unless(roster.Find(about.TeamId) != null, TeamNotFound);
        ChangeOwn(player, about, "name = $name, score1 = $score1, score2 = $score2",
            ("$name", about.UserName), ("$score1", about.Score1), ("$score2", about.Score2));
        roster.Count(about.TeamId);
        return new Answer();
    }

    Answer UpdateMetaData(string player, About about)
    {
        ChangeOwn(player, about, "metaData = $metaData", ("$metaData", TextOf(about.MetaData)));
        return new Answer();
    }

    void ChangeOwn(string player, About about, string what, params (string, object?)[] values)
    {
        var changed = about.TargetUserId == player ? store.Do($"UPDATE member SET {what}, updatedAt = $now WHERE account = $player AND team = $team",
            [.. values, ("$player", player), ("$team", about.TeamId), ("$now", wire.Moment)]) : 0;
        Refusal.Unless(changed == 1, "user not found");
    }

    /// <summary>Officers admit who awaits it; the leader makes officers, and members of them again.</summary>
    Answer UpdateRank(string player, About about)
    {
        Refusal.Unless(about.Rank is Roster.Member or Roster.CoLeader, BadInput);
        var team = roster.Find(about.TeamId) ?? throw new Refusal(TeamNotFound);
        Refusal.Unless(roster.IsOfficer(player, team.Id), NotAuthorized);
        var rank = roster.RankOf(about.TargetUserId, team.Id);
        if (rank is Roster.Member or Roster.CoLeader) Refusal.Unless(roster.RankOf(player, team.Id) == Roster.Leader, NotAuthorized);
        else
        {
            Refusal.Unless(rank != Roster.Leader, NotAuthorized);
            Refusal.Unless(roster.TeamOf(about.TargetUserId) == null, IsMember);
            Refusal.Unless(about.Rank == Roster.Member, "not a member of the team.");
            Refusal.Unless(rank == Roster.Awaiting, "user not found");
            Refusal.Unless(team.MemberCount < Roster.Capacity, IsFull);
        }
        roster.SetRank(about.TargetUserId, team.Id, about.Rank);
        return new Answer();
    }

    Answer Delete(string player, About about)
    {
        Refusal.Unless(about.DeleteType is "Leave" or "Kick", BadInput);
        var (isKick, rank) = (about.DeleteType == "Kick", roster.RankOf(about.TargetUserId, about.TeamId));
        Refusal.Unless(isKick ? MayKick(roster.RankOf(player, about.TeamId), rank) : about.TargetUserId == player, NotAuthorized);
        Refusal.Unless(rank != null, "user not found.");
        roster.Leave(about.TargetUserId, about.TeamId);
        if (isKick) roster.Bar(about.TargetUserId, about.TeamId);
        return new Answer();
    }

    static bool MayKick(string? rank, string? others) =>
        rank == Roster.Leader ? others != Roster.Leader : rank == Roster.CoLeader && others is not (Roster.Leader or Roster.CoLeader);

    Answer RefuseJoin(string player, About about)
    {
        Refusal.Unless(roster.IsOfficer(player, about.TeamId), NotAuthorized);
        Refusal.Unless(roster.RankOf(about.TargetUserId, about.TeamId) == Roster.Awaiting, "not awaiting user");
        roster.Leave(about.TargetUserId, about.TeamId);
        return new Answer();
    }

    /// <summary>The badge goes out as a number with all of the team's members.</summary>
    static bool IsFine(Rules rules) => rules is { Type: "Open" or "Private", RequiredLevel: >= 0 }
        && (rules.MetaData?.GetValueOrDefault("badgeIndex") is not { } badge || int.TryParse(badge, CultureInfo.InvariantCulture, out _));

    static string TextOf(Dictionary<string, string>? metaData)
    {
        var text = JsonSerializer.Serialize(metaData ?? [], Json.Default.DictionaryStringString);
        return Wire.CanBeShown(text) ? text : throw new Refusal(BadInput);
    }
}
