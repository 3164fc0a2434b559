namespace Fennoway.Services;

/// <summary>Somebody whom the computer plays. What they have reached is a function of their seed and the time: nothing runs for them, nothing is
/// stored.</summary>
/// <param name="Sittings">How often they play a day, 8 at most. They begin with one.</param>
/// <param name="Longest">The most levels of one sitting.</param>
readonly record struct Rival(ulong Seed, double Sittings, int Longest = 4)
{
    const int MostSittings = 8, MinutesOfDay = 24 * 60, Stay = 90;
    const string Mark = "rival-";

    /// <summary>When people play, by the hour of their own day: on the way, at noon, after work, in bed.</summary>
    static readonly int[] Hours = [7, 8, 8, 9, 12, 12, 13, 15, 17, 18, 19, 19, 20, 20, 21, 21, 21, 22, 22, 23];

    /// <summary>By the racers' lanes, as parts of what the player clears for whom the group was made; the first lane is theirs. Two are about as
    /// fast, so that each of the three wins as often as the others. Two only drive along, so that hardly anybody goes away with nothing.</summary>
    static readonly double[] Paces = [1, 0.1, 0.2, 0.85, 0.95];

    static readonly string[] Names =
    [
        "Mina", "Jonas", "Aylin", "Kenji", "Lucía", "Noah", "Sora", "Marek", "Priya", "Tomás", "Ella", "Yuna", "Matteo", "Anouk", "Deniz", "Hana",
        "Oskar", "Leila", "Ivo", "Chloe", "Jisoo", "Rafael", "Freya", "Arun", "Nora", "Emil", "Sakura", "Pablo", "Zeynep", "Linh", "Felix", "Amara",
        "Hugo", "Wei", "Ines", "Milo", "Dewi", "Clara", "Jun", "Olga", "Tariq", "Sofia", "Ravi", "Maya", "Luka", "Thandi", "Erik", "Camila",
        "Minho", "Greta", "Omar", "Alba", "Kofi", "Signe", "Dario", "Mei", "Pavel", "Rosa", "Samir", "Lotte", "Haruto", "Nia", "Bruno", "Elif",
    ];

    public string Id => $"{Mark}{Seed:x}";
    public static bool IsIdOfOne(string id) => id.StartsWith(Mark, StringComparison.Ordinal);

    /// <summary>As people write it: most plainly, some with a letter or a number behind, and some keep the one they were given.</summary>
    public string Name
    {
        get
        {
            var luck = Mix(Seed + 1);
            var name = Names[luck % (ulong)Names.Length];
            return (luck >> 16 & 7) switch
            {
                0 => $"{name}{(luck >> 24) % 99 + 1}",
                7 => $"User{(luck >> 24) % 1_000_000:D6}",
                1 => $"{name.ToLowerInvariant()}_{(char)('a' + (luck >> 24) % 26)}",
                2 or 3 => $"{name} {(char)('A' + (luck >> 24) % 26)}.",
                _ => name,
            };
        }
    }

    /// <summary>Against a player who clears so many levels a day.</summary>
    public static Rival Racer(ulong group, int lane, double levelsADay)
    {
        var levels = Paces[lane - 1] * Math.Clamp(levelsADay, 1, 60);
        var longest = 3 + (int)(levels / 3);
        return new(Mix(group * 8 + (ulong)lane), levels * 2 / (longest + 1), longest);
    }

    /// <summary>On the leaderboards: they begin at the first level that counts there and lose interest somewhere before the last.
    /// After three months somebody new has their seat.</summary>
    public static (Rival Who, int Level, DateTimeOffset At) OnSeat(ulong seat, int first, int last, DateTimeOffset now)
    {
        var days = now.ToUnixTimeSeconds() / 86400 + (long)(Mix(seat) % Stay);
        var seed = Mix(Mix(seat) + (ulong)(days / Stay));
        var began = new DateTimeOffset(now.UtcDateTime.Date, TimeSpan.Zero).AddDays(-(days % Stay));
        var interest = (int)((last - first) * Math.Pow(Share(seed >> 16), 1.5));
        var who = new Rival(seed, 0.2 + interest / 2.5 / Stay * (0.8 + 1.2 * Share(seed >> 32)));
        var (cleared, at) = who.Cleared(began, now, interest);
        return (who, first + cleared, at);
    }

    /// <summary>How many levels they cleared between two moments, the most that count, and when the last of them.</summary>
    public (int Count, DateTimeOffset At) Cleared(DateTimeOffset from, DateTimeOffset to, int most)
    {
        var zone = (long)(Mix(Seed + 2) % 24) * 60;
        var (start, end) = (from.ToUnixTimeSeconds() / 60 + zone, to.ToUnixTimeSeconds() / 60 + zone);
        var (count, last) = (0, start);
        Span<long> wins = stackalloc long[MostSittings * Longest];
        for (var day = start / MinutesOfDay; day <= end / MinutesOfDay && count < most; day++)
        {
            var today = wins[..Play(day, start, wins)];
            today.Sort();
            foreach (var at in today)
                if (at > start && at <= end && count < most) (count, last) = (count + 1, at);
        }
        return (count, DateTimeOffset.FromUnixTimeSeconds((last - zone) * 60));
    }

    int Play(long day, long start, Span<long> wins)
    {
        var count = 0;
        for (var sitting = 0; sitting < MostSittings; sitting++)
        {
            var luck = Mix(Seed ^ Mix((ulong)(day * MostSittings + sitting)));
            var isFirst = sitting == 0 && day == start / MinutesOfDay;
            if (!isFirst && Share(luck) >= Sittings / MostSittings) continue;
            var at = isFirst ? start : day * MinutesOfDay + Hours[(luck >> 16) % (ulong)Hours.Length] * 60 + (long)((luck >> 24) % 60);
            var pause = 3 + (long)((luck >> 32) % 4);
            for (var levels = (luck >> 40) % (ulong)Longest + 1; levels > 0; levels--) wins[count++] = at += pause;
        }
        return count;
    }

    static double Share(ulong luck) => (luck & 0xFFFF) / 65536d;

    static ulong Mix(ulong x)
    {
        x += 0x9E3779B97F4A7C15;
        x = (x ^ x >> 30) * 0xBF58476D1CE4E5B9;
        x = (x ^ x >> 27) * 0x94D049BB133111EB;
        return x ^ x >> 31;
    }
}
