namespace Fennoway.Benchmarks;

/// Everything that ./bench measures. To add something, add its line.
static class Bars
{
    public static readonly Bar[] All =
    [
        new("a frame of 1,000 live nodes, not drawn", Reach.Under(1, "ms"), Frames.OfThousandNodes),
        new("memory taken in an idle frame", Reach.Under(0, "bytes"), Frames.BytesWhenIdle),
        new("start of a phase on a full board, colours included", Reach.Under(5, "ms"), Phases.StartOfFullBoard),
    ];
}
