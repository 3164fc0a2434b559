using Pexmora.Diagnostics;

namespace KestromModule.Utility;

/// <summary>Chooses one of several by their weights. Nothing uses it yet.</summary>
public static class ProbabilityCalculator
{
    public static IProbabilityItem? Calculate(IEnumerable<IProbabilityItem> candidates, Random? random = null) =>
        Calculate(candidates.Select(item => (item.Probability, item)), random);

    public static T? Calculate<T>(IEnumerable<(int probability, T item)> candidates, Random? random = null)
    {
        var all = candidates.ToList();
        Debugger.Assert(all.Count > 0, "아이템이 없습니다. 체크하고 수정해주세요.");
        if (all.Count == 0) return default;

        var total = all.Sum(candidate => candidate.probability);
        Debugger.Assert(total > 0, "확률 합계가 0이어서 첫 번째 아이템을 반환합니다. 체크하고 수정해주세요!");
        if (total <= 0) return all[0].item;

        var drawn = (random ?? Dice.Another()).Next(total);
        var sum = 0;
        return all.FirstOrDefault(candidate => drawn < (sum += candidate.probability)).item;
    }
}
