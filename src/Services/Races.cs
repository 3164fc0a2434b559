using System.Globalization;

namespace Fennoway.Services;

/// <summary>What players ask of the races. A player is in one group at a time, until they have confirmed its end.</summary>
sealed partial class Races(Wire wire, RaceBook book, Leaderboards leaderboards)
{
    const string Invalid = "invalid input", NotFound = "ranking not found", Ongoing = "Ranking is still ongoing";

    public void Map()
    {
        // A race belongs to the account, whichever device it is played on.
        wire.Known<Nothing>("/ostrel/UpdateDeviceId", (_, _) => new Answer());
        wire.Known<Nothing>("/ostrel/GetRankingDocuments", GetDocuments);
        wire.Known<Nothing>("/ostrel/GetRankings", GetOffers);
        wire.Known<Question>("/ostrel/Register", Register);
        wire.Known<Question>("/ostrel/GetMyGroup", (player, question) => new GroupStandings(Shown(Running(player, question), player)));
        wire.Known<Question>("/ostrel/Submit", Submit);
        wire.Known<Question>("/ostrel/ReceiveReward", ReceiveReward);
        wire.Known<Nothing>("/ostrel/GetReward", GetRewards);
        wire.Known<Question>("/ostrel/Confirm", Confirm);
    }

    Answer GetDocuments(string player, Nothing _)
    {
        var running = book.Running(player);
        Refusal.Unless(running.Count > 0, "user not found");
        return new Documents(running.Select(group => group.Season), running.Select(group => Shown(group, player)), Wire.Iso(wire.Moment));
    }

    /// <summary>An ended race stays until the player has seen its end.</summary>
    Answer GetOffers(string player, Nothing _) => new Offers(book.Running(player).Select(group => group.Season).Append(Season.At(wire.Moment))
        .DistinctBy(season => season.SeasonNumber).OrderBy(season => season.SeasonNumber));

    Answer Register(string player, Question question)
    {
        _ = int.TryParse(question.Tier, NumberStyles.None, CultureInfo.InvariantCulture, out var tier);
        Refusal.Unless(tier is >= 1 and <= Season.Tiers && Wire.CanBeShown(question.Name), Invalid);
        var season = Season.Find(question.RankingId, wire.Moment) ?? throw new Refusal("No Ranking Available");
        var running = book.Running(player).FirstOrDefault();
        if (running?.Season.SeasonNumber == season.SeasonNumber) return new Joined(Shown(running, player)) { Result = "In a group" };
        Refusal.Unless(running == null && season.IsJoinable, "Cannot register to this ranking");
        book.Join(player, question.Name, season, tier, leaderboards.PaceOf(player));
        return new Joined(Shown(Running(player, question), player));
    }

    /// <summary>After their end nothing counts any more.</summary>
    Answer Submit(string player, Question question)
    {
        Refusal.Unless(question.Score >= 0 && Wire.CanBeShown(question.Name), Invalid);
        var group = Running(player, question);
        if (!group.IsOverFor(player)) book.Submit(group, player, question.Name, question.Score);
        return new Submitted(Shown(Running(player, question), player));
    }

    /// <summary>The same until they have confirmed the end, since an answer can get lost.</summary>
    Answer ReceiveReward(string player, Question question)
    {
        var group = Last(player, question) ?? throw new Refusal(NotFound);
        Refusal.Unless(!group.Find(player)!.HasConfirmed, "rewards have been claimed by the user");
        Refusal.Unless(group.IsOverFor(player), Ongoing);
        return RewardOf(group, player) is { } reward ? new Reward(reward) : new Reward([]) { Reason = "not ranked" };
    }

    Answer GetRewards(string player, Nothing _)
    {
        var won = book.Running(player).Where(group => group.IsOverFor(player) && RewardOf(group, player) != null).ToList();
        var items = won.SelectMany(group => RewardOf(group, player)!).GroupBy(item => item.Key, item => item.Value);
        return new AllRewards(items.ToDictionary(item => item.Key, item => item.Sum()), won.Select(group => group.Season.RankingId));
    }

    /// <summary>Frees the player for the next race. Who is in none is free already.</summary>
    Answer Confirm(string player, Question question)
    {
        if (Last(player, question) is not { } group) return new Answer();
        Refusal.Unless(group.IsOverFor(player), Ongoing);
        book.Confirm(group, player);
        return new Answer();
    }

    RaceGroup Running(string player, Question question) =>
        Last(player, question) is { } group && !group.Find(player)!.HasConfirmed ? group : throw new Refusal(NotFound);

    RaceGroup? Last(string player, Question question) =>
        Season.Find(question.RankingId, wire.Moment) is { } season ? book.Of(player, season).FirstOrDefault() : null;

    /// <summary>None for whoever has not reached the goal.</summary>
    static Dictionary<string, int>? RewardOf(RaceGroup group, string player)
    {
        var place = group.Standings.FindIndex(racer => racer.Id == player) + 1;
        return group.Find(player)!.IsThere ? group.Season.RewardInfo.GetValueOrDefault(place.ToString(CultureInfo.InvariantCulture)) : null;
    }

    static Group Shown(RaceGroup group, string player) => new($"{group.Id}", group.Season.RankingId, group.Season.SeasonNumber, Season.GroupSize,
        group.Standings.ToDictionary(KeyOf, racer => new Value(racer.Id, racer.Score, racer.MetaData)),
        [], group.Tier, group.Season.RewardInfo, Wire.Iso(group.Season.Since), Wire.Iso(group.Season.Now), group.IsOverFor(player), group.RemainingTimeOf(player));

    /// <summary>The game shows what is before the stroke.</summary>
    static string KeyOf(RaceGroup.Racer racer) => $"{racer.Name.Replace('|', '/')}|{racer.Lane}";
}
