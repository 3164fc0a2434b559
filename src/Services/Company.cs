namespace Fennoway.Services;

/// <summary>Those on the leaderboards whom the computer plays, so that nobody is alone there. Some of them are in a club: a team of their own
/// kind, which any player may join.</summary>
sealed class Company
{
    const int Seats = 400, SmallestClub = 5, LargestClub = 18;

    /// <summary>The game has 121 levels; nobody made up clears the last, so that a player can be first.</summary>
    const int MostLevels = 120;

    /// <param name="Country">None where they live wherever the asking player does.</param>
    /// <param name="Club">Its number; none for most of those who play alone.</param>
    public sealed record Fellow(string Id, string Name, int Level, long At, string? Country, int? Club);

    static readonly string[] Countries = ["US", "KR", "DE", "BR", "JP", "FR", "IN", "GB", "TR", "ES", "ID", "IT", "MX", "PL", "VN", "CA"];

    static readonly string[] ClubNames =
    [
        "Morning Garage", "Spare Wheels", "Slow Lane Friends", "Petrol Tulips", "The Pit Crew", "Ninth Gear", "Sunday Drivers",
        "Blue Helmets", "Tin Trophy", "Left Turn Only", "Rubber Ducks", "Night Shift", "Cone Collectors", "Happy Axles",
        "Grid Gardeners", "Three of a Kind", "Oil and Honey", "Backseat Club", "Lucky Bolts", "Road to Breakfast",
    ];

    (long Minute, Fellow[] All) last;

    public static int Clubs => ClubNames.Length;
    public static string ClubName(int club) => ClubNames[club];

    /// <summary>The best first. It changes from minute to minute.</summary>
    public IReadOnlyList<Fellow> At(DateTimeOffset now)
    {
        var minute = now.ToUnixTimeSeconds() / 60;
        if (last.All != null && last.Minute == minute) return last.All;
        var all = Enumerable.Range(0, Seats).Select(seat => On(seat, now));
        last = (minute, [.. all.OrderByDescending(fellow => fellow.Level).ThenBy(fellow => fellow.At)]);
        return last.All;
    }

    public IEnumerable<Fellow> OfClub(int club, DateTimeOffset now) => At(now).Where(fellow => fellow.Club == club);

    static Fellow On(int seat, DateTimeOffset now)
    {
        var (who, level, at) = Rival.OnSeat((ulong)seat, 1, MostLevels, now);
        var club = seat % Clubs;
        var isMember = seat / Clubs < SmallestClub + club * 7 % (LargestClub - SmallestClub);
        return new Fellow(who.Id, who.Name, level, at.ToUnixTimeMilliseconds(), HomeOf(seat), isMember ? club : null);
    }

    /// <summary>Where a player of this seat, or a club of this number, is at home. None for every third: they live wherever the asking player
    /// does.</summary>
    public static string? HomeOf(int seat) => seat % 3 == 0 ? null : Countries[seat * 7 % Countries.Length];
}
