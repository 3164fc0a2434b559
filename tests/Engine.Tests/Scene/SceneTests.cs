namespace Fennoway.Tests.Engine;

public sealed class SceneTests
{
    static void Register(string name) => Scene.Register(name, () => new Node(name + " content").Add<Diary>().Node);

    [Fact]
    public void A_held_scene_is_built_and_comes_to_life_when_it_is_let_go()
    {
        using var host = new TestHost();
        Register("boot");
        Register("play");
        Scene.Load("boot");
        var kept = new Node("kept", Scene.Current.Root);
        Scene.Keep(kept);

        var loading = Scene.LoadLater("play", held: true);
        Assert.Equal(0, loading.Progress);
        host.Steps(10);
        Assert.Equal(SceneLoading.Built, loading.Progress);
        Assert.Equal("boot content", Assert.Single(Scene.All<Diary>()).Node.Name);

        loading.IsHeld = false;
        host.Await(loading.Done);
        Assert.Equal("play", Scene.Current.Name);
        Assert.Equal("play content", Assert.Single(Scene.All<Diary>()).Node.Name);
        Assert.True(kept.IsLive);
        Assert.Empty(host.Failures);
    }

    [Fact]
    public void A_scene_can_come_beside_the_old_one_and_take_its_place()
    {
        using var host = new TestHost();
        Register("boot");
        Register("play");
        Scene.Load("boot");
        var old = Scene.Current;
        host.Await(Scene.LoadLater("play", beside: true).Done);
        Assert.Equal(("boot", 2), (Scene.Current.Name, Scene.All<Diary>().Count));

        Scene.Current = Scene.Of("play")!;
        old.Unload();
        Assert.Equal(("play", false), (Scene.Current.Name, old.Root.IsAlive));
    }
}
