namespace Fennoway.Benchmarks;

static class Frames
{
    sealed class Wanderer : Component
    {
        protected override void EachFrame() => Node.Anchored = new(MathF.Sin((float)Frame.Time) * 100, 0);
    }

    sealed class Sitter : Component
    {
        protected override void EachFrame() { }
    }

    public static double OfManyNodes()
    {
        using var host = Full<Wanderer>();
        return Timing.Milliseconds(() => host.Step());
    }

    public static double BytesWhenIdle()
    {
        using var host = Full<Sitter>();
        return Timing.Bytes(() => host.Step());
    }

    /// <summary>1,000 rows of ten pictures, each with a component that runs every frame.</summary>
    static TestHost Full<T>() where T : Component, new()
    {
        var host = new TestHost();
        for (var i = 0; i < 1000; i++)
        {
            var row = new Node("Row", host.Root);
            row.Add<T>();
            for (var j = 1; j < 10; j++)
            {
                var node = new Node("Node", row);
                node.Add<T>();
                node.Add<Image>();
            }
        }
        return host;
    }
}
