using KestromModule.Utility;

namespace Fennoway.Tests.Foundation;

public class SequenceTests
{
    [Fact]
    public void Neighbours_wrap_or_refuse()
    {
        string[] list = ["a", "b", "a", "c"];
        Assert.Equal(("b", "a", "c"), (list.NextOrFirst("a"), list.NextOrFirst("c"), list.PrevOrLast("a")));
        Assert.Null(list.NextOrDefault("c"));
        Assert.Equal("마지막 아이템입니다.", Assert.Throws<ArgumentException>(() => list.NextOf("c")).Message);
        Assert.Equal("포함된 아이템이 아닙니다.", Assert.Throws<ArgumentException>(() => list.NextOrFirst("x")).Message);
        Assert.Equal(DayOfWeek.Sunday, DayOfWeek.Saturday.NextOrFirst());
        Assert.Equal(DayOfWeek.Saturday, DayOfWeek.Sunday.PrevOrLast());
    }

    [Fact]
    public void A_shuffled_sequence_holds_the_same_in_another_order_each_walk()
    {
        var all = Enumerable.Range(0, 50).ToArray();
        var mixed = CollectionExtension.Shuffle(all);
        var first = mixed.ToArray();
        Assert.NotEqual(all, first);
        Assert.NotEqual(first, mixed);
        Assert.Equal(all, first.Order());
        Assert.Equal(3, new[] { 1, 2, 3 }.PickRandom(5).Distinct().Count());
    }

    [Fact]
    public void Repeating_asks_before_each_element()
    {
        var left = 3;
        Assert.Equal(["a", "b", "a"], new[] { "a", "b" }.RepeatWhile(() => left-- > 0));
        Assert.Empty(new[] { "a" }.RepeatUntil(() => true));
    }

    [Theory]
    [InlineData(5, 10, 0, 10)]
    [InlineData(15, 10, 0, 0)]
    [InlineData(float.NaN, 0, 1, 0)]
    public void Clamp_tests_the_lower_bound_first(float value, float min, float max, float expected) => Assert.Equal(expected, value.Clamp(min, max));

    [Fact]
    public void Joined_texts_have_no_separator_at_the_end() => Assert.Equal("1, 2, 3", new[] { 1, 2, 3 }.Join(", "));
}
