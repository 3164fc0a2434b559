using KestromModule.PexoPool;

namespace Fennoway.Tests.Foundation;

public sealed class PoolTests : IDisposable, IPoolEvent
{
    readonly TestHost host = new();
    readonly List<string> events = [];

    public PoolTests()
    {
        Resources.Register("Star", () => new Node("Star").Add<Recycler>().Node);
        Resources.Register("Bare", () => new Node("Bare"));
        Pool.Subscribe(this);
    }

    public void Dispose() => host.Dispose();

    void IPoolEvent.OnInstantiate(string itemName, InstantiateReason reason) => events.Add($"make {itemName} {reason}");
    void IPoolEvent.OnGetItem(string itemName) => events.Add("get " + itemName);
    void IPoolEvent.OnAbandon(string itemName) => events.Add("abandon " + itemName);
    void IPoolEvent.OnBeforeClearPool() => events.Add("before clear");
    void IPoolEvent.OnClearPool() => events.Add("clear");

    [Fact]
    public void A_copy_given_back_is_free_from_the_next_frame_on_or_at_once()
    {
        var first = Pool.GetItem("Star", host.Root)!;
        Pool.Abandon(first);
        Assert.False(first.Active);
        Assert.NotSame(first, Pool.GetItem("Star"));

        host.Step();
        Assert.Equal(PoolManager.Instance.Node, first.Parent);
        Assert.Same(first, Pool.GetItem("star", host.Root));
        Assert.True(first.IsLive && Pool.IsOccupied(first));

        Pool.AbandonImmediate(first);
        Assert.Same(first, Pool.GetItem("Star"));
        Assert.Equal(
            ["make Star GetItem", "get Star", "abandon Star", "make Star GetItem", "get Star", "get star", "abandon Star", "get Star"], events);
    }

    [Fact]
    public void A_copy_handed_out_again_in_the_same_frame_stays_with_its_user()
    {
        var item = Pool.GetItem("Star", host.Root)!;
        Pool.Abandon(item);
        Pool.AbandonImmediate(item);
        Assert.Same(item, Pool.GetItem("Star", host.Root));

        host.Steps(2);

        Assert.Equal(host.Root, item.Parent);
        Assert.True(Pool.IsOccupied(item));
    }

    [Fact]
    public void A_pool_goes_only_when_none_of_its_copies_is_in_use()
    {
        var used = Pool.GetItem("Star")!;
        Pool.WarmUpItem("Star", 3);
        Assert.Equal(3, Pool.GetPreparedItemCount("Star"));

        Assert.False(Pool.UnregisterPool("Star"));
        Assert.Equal([used], Pool.GetUsingItems("Star"));
        Assert.Equal(0, Pool.GetPreparedItemCount("Star"));

        Pool.AbandonImmediate(used);
        Pool.Clear();
        Assert.False(Pool.Contains("Star"));
        Assert.Equal(["before clear", "clear"], events[^2..]);
        host.Step();
        Assert.False(used.IsAlive);
    }

    [Fact]
    public void A_clear_can_leave_what_the_settings_want_ready()
    {
        Pool.GetWarmUpInfosFromSetting().Add(new WarmUpInfo("Star", 3));
        Pool.GetItem("Star");
        Pool.GetItem("Star");
        Pool.WarmUpItemAsync("Star", 3).Forget();
        host.Until(() => Pool.GetPreparedItemCount("Star") == 3);

        Pool.ClearPool(withoutWarmUpInfo: true);

        Assert.Equal((2, 1), (Pool.GetUsingItems("Star").Count, Pool.GetPreparedItemCount("Star")));
    }

    [Fact]
    public void Copies_that_went_with_their_parent_do_not_pile_up()
    {
        for (var i = 0; i < 3; i++)
        {
            var page = new Node("Page", host.Root);
            Pool.GetItem("Star", page);
            page.DestroyNow();
        }

        Assert.True(Pool.GetItem("Star")!.IsAlive);
        Assert.Single(PoolManager.Instance.GetPool("Star").pooledObjects);
    }

    [Fact]
    public void Two_that_ask_for_a_new_item_at_once_get_a_copy_each()
    {
        var (first, second) = (Pool.GetItemAsync("Star"), Pool.GetItemAsync("Star"));

        Assert.NotSame(host.Await(first), host.Await(second));
        Assert.Equal(2, Pool.GetUsingItems("Star").Count);
    }

    [Theory]
    [InlineData("Nothing", "[ASSERT]_Nothing_is_not_located")]
    [InlineData("Bare", "[ASSERT]_Bare_has_not_'PexoRecycler'")]
    public void What_cannot_be_pooled_is_told(string name, string message)
    {
        Assert.Null(Pool.GetItem(name));
        Assert.Contains(host.Failures, line => line.StartsWith(message));
    }

    [Fact]
    public void A_template_given_by_hand_is_marked_on_every_copy()
    {
        Assert.True(Pool.RegisterPool("Named", Resources.Build("Bare")));
        Assert.False(Pool.RegisterPool("named", Resources.Build("Bare")));

        var item = Pool.GetItem<Recycler>("NAMED")!;
        Pool.AbandonImmediate(item.Node);

        Assert.Same(item, Pool.GetItem<Recycler>("Named"));
    }

    [Fact]
    public void The_recorders_find_how_many_copies_are_worth_having_ready()
    {
        var recorders = new IPoolRecorder[] { new PoolRecorder(), new PoolSimpleRecorder() };
        foreach (var recorder in recorders) Pool.Subscribe((IPoolEvent)recorder);
        Pool.WarmUpItem("Star", 3);
        Pool.AbandonImmediate(Pool.GetItem("Star")!);

        var summaries = recorders.Select(recorder =>
        {
            recorder.WriteProfile();
            return PoolRecordManager.ReadLatestSummary();
        }).ToArray();

        Assert.Equal([new WarmUpInfo("Star", 3)], summaries[0]);
        Assert.Equal([new WarmUpInfo("Star", 1)], summaries[1]);
        Assert.Equal("itemName,minTotal,maxTotal\nStar,0,1\n", File.ReadAllText(PoolRecordManager.GetPath("pool_simple_profile", 0)));
    }
}
