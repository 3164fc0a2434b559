using KestromModule.Core;
using KestromModule.Utility;

namespace Fennoway.Tests.Foundation;

public class ContainerTests
{
    [Fact]
    public void The_highest_leaves_first_and_among_equals_the_latest()
    {
        var queue = new PriorityQueue<string>((a, b) => a[0].CompareTo(b[0]));
        foreach (var item in new[] { "3", "1a", "4", "1b", "5", "1c" }) queue.Enqueue(item);
        Assert.Equal(["5", "4", "3"], queue.Take(3));
        Assert.Equal("5 4 3", $"{queue.Dequeue()} {queue.Dequeue()} {queue.Dequeue()}");
        Assert.Equal(3, queue.Count);
    }

    [Fact]
    public void A_bounded_list_forgets_the_oldest()
    {
        var list = new CircularQuene<int>(3) { 1, 2, 3, 4 };
        Assert.Equal(4, list.Pop());
        Assert.Equal([2, 3], list);
    }
}
