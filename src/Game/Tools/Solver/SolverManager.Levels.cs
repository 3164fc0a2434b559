/*
 * Turns the typed list into level numbers, in the order typed or, in random mode, shuffled and cut
 * to a count. Repeated levels stay: "2,1-3" gives 2, 1, 2, 3.
 */
using System.Globalization;

namespace KestromModule.CheatPad;

// Which levels are played: "1-3,7,9-" with ten levels is 1, 2, 3, 7, 9, 10.
public sealed partial class SolverManager
{
    List<int> CreateLevels(SolverSetting setting)
    {
        var all = setting.levels.Split(',').SelectMany(LevelsOf);
        return [.. setting.randomMode ? all.OrderBy(_ => Dice.Random.Next()).Take(setting.randomModeCount) : all];
    }

    /// <summary>
    /// A range stops at the last level, while a single number passes unchecked. "5-3" gives
    /// nothing, and an item that is no number is dropped.
    /// </summary>
    IEnumerable<int> LevelsOf(string item)
    {
        if (item.Split('-') is [var first, var last, ..])
            // However large the number that was typed.
            for (int level = GetStart(first), end = Math.Min(GetEnd(last), GetLastLevelIndex()); level <= end; level++) yield return level;
        else if (Number(item) is { } single) yield return single;
    }

    public int GetStart(string text) => Number(text) ?? 1;
    public int GetEnd(string text) => Number(text) ?? GetLastLevelIndex();

    static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
