using KestromPlatform.Ostrel;

namespace Fennoway.Tests.Platform;

public sealed class TimerCacheTests : IDisposable
{
    readonly TestHost app = new();
    readonly Queue<string?> answers = new(["first", "second", "third"]);
    readonly TimerCache<string> cache;
    TaskCompletionSource server = new();
    int asked;

    public TimerCacheTests()
    {
        server.SetResult();
        cache = new TimerCache<string>(TimeSpan.FromSeconds(30), Fetch);
    }

    public void Dispose() => app.Dispose();

    async Task<string?> Fetch()
    {
        asked++;
        await server.Task;
        return answers.Dequeue();
    }

    string? Read() => app.Await(cache.GetDataAsync());

    [Fact]
    public void Many_readers_share_one_fetch_until_the_value_is_older_than_its_span()
    {
        server = new TaskCompletionSource();
        var readers = new[] { cache.GetDataAsync(), cache.GetDataAsync() };
        app.Steps(3);
        Assert.DoesNotContain(readers, reader => reader.IsCompleted);
        server.SetResult();
        Assert.Equal(["first", "first"], readers.Select(reader => app.Await(reader)));

        Clock.SetDate(Clock.UtcNow.AddSeconds(29));
        Assert.Equal("first", Read());
        Clock.SetDate(Clock.UtcNow.AddSeconds(2));
        Assert.Equal("second", Read());
        Assert.Equal(2, asked);
    }

    [Fact]
    public void A_reserved_refresh_comes_with_the_next_reader_once()
    {
        Read();
        cache.ReserveUpdate();
        Assert.Equal(("second", "second"), (Read(), Read()));
    }

    [Theory]
    [InlineData(false, "first")]
    [InlineData(true, "second")]
    public void A_refresh_reserved_during_a_fetch_is_met_by_it_except_for_leaderboards(bool isLeaderboard, string then)
    {
        var read = isLeaderboard ? new KestromPlatform.Lumeth.TimerCache<string>(TimeSpan.FromSeconds(30), Fetch) : cache;
        server = new TaskCompletionSource();
        var early = read.GetDataAsync();
        read.ReserveUpdate();
        var late = read.GetDataAsync();
        server.SetResult();

        Assert.Equal(("first", "first"), (app.Await(early), app.Await(late)));
        Assert.Equal(then, app.Await(read.GetDataAsync()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_an_answer_the_former_value_stays_and_the_next_reader_asks_again(bool isLeaderboard)
    {
        var read = isLeaderboard ? new KestromPlatform.Lumeth.TimerCache<string>(TimeSpan.FromSeconds(30), Fetch) : cache;
        string? Read() => app.Await(read.GetDataAsync());
        Read();
        answers.Clear();
        read.ReserveUpdate();
        Assert.Equal("first", Read()); // the fetch fails
        Assert.Single(app.Failures);

        answers.Enqueue(null);
        answers.Enqueue("late");
        Assert.Equal(("first", "late", "late"), (Read(), Read(), Read()));
    }

    [Fact]
    public void A_value_that_came_another_way_counts_as_fetched_but_not_during_a_fetch()
    {
        var told = new List<string>();
        cache.OnUpdateCache += told.Add;
        cache.ForceUpdate("pushed");
        cache.ForceUpdate(null);
        Assert.Equal(("pushed", 0), (Read(), asked));

        cache.ReserveUpdate();
        server = new TaskCompletionSource();
        var read = cache.GetDataAsync();
        cache.ForceUpdate("too late");
        server.SetResult();
        Assert.Equal("first", app.Await(read));
        Assert.Equal(["pushed", "first"], told);
    }
}
