using KestromModule.Utility;

namespace Fennoway.Tests.Foundation;

public class ChanceTests
{
    [Fact]
    public void A_copied_generator_goes_on_alike()
    {
        foreach (var source in new[] { new Random(5), new Random() })
        {
            source.Next();
            var copy = source.DeepClone();
            var first = Enumerable.Range(0, 10).Select(_ => copy.Next()).ToArray();
            Assert.Equal(first, Enumerable.Range(0, 10).Select(_ => source.Next()));
        }
    }

    [Fact]
    public void Weights_decide()
    {
        var drawn = Enumerable.Range(0, 400).Select(_ => ProbabilityCalculator.Calculate([(0, 'a'), (1, 'b'), (3, 'c')])).ToList();
        Assert.DoesNotContain('a', drawn);
        Assert.InRange(drawn.Count(c => c == 'b'), 60, 140);
        Assert.Equal('a', ProbabilityCalculator.Calculate([(0, 'a'), (0, 'b')]));
    }
}
