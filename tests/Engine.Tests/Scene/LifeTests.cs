namespace Fennoway.Tests.Engine;

public sealed class LifeTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<string> pages = [];

    public void Dispose()
    {
        Assert.Empty(host.Failures);
        host.Dispose();
    }

    Diary Write(string name, Node? parent = null) => new Node(name, parent).Add<Diary>(d => d.Pages = pages);
    string Read() { var text = string.Join(", ", pages); pages.Clear(); return text; }

    [Fact]
    public void A_tree_comes_to_life_inside_the_call_parents_first_and_starts_with_the_next_frame()
    {
        var a = Write("a");
        var b = Write("b", a.Node);
        Write("c", b.Node);
        Write("d", a.Node);
        Write("off", a.Node).Node.Active = false;
        Assert.Equal("", Read());

        a.Node.SetParent(host.Root);
        Assert.Equal("a created, a enabled, b created, b enabled, c created, c enabled, d created, d enabled", Read());

        host.Step(0.001);
        Assert.Equal("a started, b started, c started, d started, a frame, b frame, c frame, d frame, a late, b late, c late, d late", Read());

        b.Node.Active = false;
        Assert.Equal("b disabled, c disabled", Read());
        b.Node.Active = true;
        Assert.Equal("b enabled, c enabled", Read());
    }

    [Fact]
    public void A_hook_may_switch_off_what_is_just_coming_to_life()
    {
        var parent = Write("parent");
        var child = Write("child", parent.Node);
        parent.Also = hook => { if (hook == "created") child.Node.Active = false; };

        parent.Node.SetParent(host.Root);
        Assert.Equal("parent created, parent enabled", Read());
        child.Node.Active = true;
        Assert.Equal("child created, child enabled", Read());
    }

    [Fact]
    public void Routines_rest_with_their_component_and_end_with_their_node()
    {
        var diary = new Node("a", host.Root).Add<Diary>();
        diary.StartRoutine(diary.Routine());
        Assert.Contains("routine 1", diary.Read());

        diary.Enabled = false;
        host.Step();
        Assert.DoesNotContain("routine", diary.Read());
        diary.Enabled = true;
        host.Step();
        Assert.Contains("routine 2", diary.Read());

        diary.Node.Active = false;
        diary.Node.Active = true;
        host.Step();
        Assert.DoesNotContain("routine", diary.Read());
    }

    [Fact]
    public void Tweens_and_tasks_go_on_while_their_node_is_switched_off()
    {
        var node = new Node("a", host.Root);
        var tween = node.MoveXTo(100, 0.1f);
        var task = WaitAndMoveUp();
        node.Active = false;

        host.Until(() => !tween.IsRunning && task.IsCompleted, 0.2);
        Assert.Equal(new(100, 50), node.Anchored);

        async Task WaitAndMoveUp()
        {
            await Frame.Delay(100);
            node.Anchored = node.Anchored with { Y = 50 };
        }
    }

    [Fact]
    public void The_destroyed_are_gone_for_everyone_and_bring_nothing_down()
    {
        var node = Write("a", host.Root).Node;
        var child = Write("b", node);
        var waited = false;
        WaitForTween().Forget();
        Read();

        node.Destroy();
        Assert.True(node.IsAlive);
        host.Step(0.001);
        Assert.EndsWith("a late, b late, a disabled, b disabled, a destroyed, b destroyed", Read());
        Assert.Null(node.OrNull());
        Assert.Null(child.OrNull());
        Assert.Null(Scene.First<Diary>(withInactive: true));
        host.Step();
        Assert.True(waited);

        // What a late task still does with them.
        node.Active = false;
        node.Anchored = new(1, 1);
        child.Enabled = false;
        child.DestroyNow();
        new Node("c", node).Add<Diary>();
        node.DestroyNow();
        Assert.Equal("", Read());

        async Task WaitForTween()
        {
            await child.Node.MoveXTo(100, 10);
            waited = true;
        }
    }

    [Fact]
    public void A_copy_is_built_anew_and_bears_the_name_of_its_template()
    {
        Resources.Register("Kart", () => Write("whatever").Node);
        var first = Resources.Build("Kart", host.Root)!;
        first.Anchored = new(5, 5);
        Read();

        var second = first.Copy(host.Root);
        Assert.Equal("Kart(Clone) created, Kart(Clone) enabled", Read());
        Assert.Equal(("Kart(Clone)", default), (second.Name, second.Anchored));
        Assert.Equal([first, second], Scene.All<Diary>().Select(d => d.Node));
    }

    [Fact]
    public void A_failing_hook_is_told_and_the_others_run()
    {
        Write("a", host.Root).Also = _ => throw new InvalidOperationException("no");
        Write("b", host.Root);
        host.Step();
        Assert.Contains("b frame", Read());
        Assert.All(host.Failures, f => Assert.Equal("InvalidOperationException: no", f));
        host.Lines.Clear();
    }

    [Fact]
    public void Another_thread_cannot_change_the_scene()
    {
        var node = new Node("a", host.Root);
        TestHost.OnAnotherThread(() => Assert.Throws<InvalidOperationException>(() => node.Active = false));
        Assert.True(node.Active);
    }
}
