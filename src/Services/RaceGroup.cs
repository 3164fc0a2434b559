namespace Fennoway.Services;

/// <summary>Five who race each other: players, and rivals in the lanes that are left.</summary>
/// <param name="Pace">How many levels a day its first player cleared; the rivals are chosen to suit them.</param>
sealed record RaceGroup(long Id, Season Season, int Tier, double Pace, List<RaceGroup.Racer> Players)
{
    /// <param name="At">When they had reached their score, or the goal.</param>
    /// <param name="MetaData">What the others see of them, as JSON.</param>
    public sealed record Racer(string Id, string Name, int Lane, int Score, long At, string MetaData,
        bool IsPlayer = false, bool HasConfirmed = false)
    {
        public bool IsThere => Score >= Season.Goal;
    }

    /// <summary>When all paid places are taken, or time is up.</summary>
    long Over
    {
        get
        {
            var finished = Racers(Season.End).Where(racer => racer.IsThere).Select(racer => racer.At).Order().Take(Season.PaidPlaces).ToList();
            return finished.Count == Season.PaidPlaces ? Math.Min(finished[^1], Season.End) : Season.End;
        }
    }

    /// <summary>Whoever has reached the goal need not wait for the others: nobody can pass them any more.</summary>
    public bool IsOverFor(string player) => Season.Now >= Over || Find(player)!.IsThere;

    /// <summary>In seconds.</summary>
    public int RemainingTimeOf(string player) => IsOverFor(player) ? 0 : (int)((Season.End - Season.Now) / 1000);

    /// <summary>The first in front. Who got there earlier is before those with the same score; at the start nobody got anywhere, and players stand
    /// before rivals.</summary>
    public List<Racer> Standings => [.. Racers(Math.Min(Season.Now, Over))
        .OrderByDescending(racer => Math.Min(racer.Score, Season.Goal)).ThenBy(racer => racer is { Score: 0, IsPlayer: false }).ThenBy(racer => racer.At)];

    /// <summary>That of the rival whom nobody would miss, the last one. None when all lanes are taken by players.</summary>
    public int? FreeLane => Standings.FindLast(racer => !racer.IsPlayer)?.Lane;

    public Racer? Find(string player) => Players.Find(racer => racer.Id == player);

    IEnumerable<Racer> Racers(long until) => Enumerable.Range(1, Season.GroupSize)
        .Select(lane => Players.Find(player => player.Lane == lane) ?? RivalIn(lane, until));

    Racer RivalIn(int lane, long until)
    {
        var rival = Rival.Racer((ulong)Id, lane, Pace);
        var (from, to) = (DateTimeOffset.FromUnixTimeMilliseconds(Season.Since), DateTimeOffset.FromUnixTimeMilliseconds(until));
        var (score, at) = rival.Cleared(from, to, Season.Goal);
        return new Racer(rival.Id, rival.Name, lane, score, at.ToUnixTimeMilliseconds(), $$"""{"laneNumber":{{lane}}}""");
    }
}
