namespace Fennoway.Tests.Engine;

public sealed class AnimatorTests : IDisposable
{
    readonly TestHost test = new();
    public void Dispose() => test.Dispose();

    [Fact]
    public void A_clip_plays_tells_its_events_and_leads_to_the_next_state()
    {
        var node = new Node("ribbon", test.Root);
        var heard = "";
        var animator = node.Add<Animator>(a => a
            .Has("idle")
            .Has("on", () => new Sequence(node).Append(node.ScaleTo(2, 0.5f)).CallAt(0.25f, () => heard += "cheer "), then: "shine")
            .Has("shine", () => new Sequence(node).Append(node.ScaleTo(1, 1))));
        Assert.Equal(("idle", 0f), (animator.Current, animator.ClipLength));

        animator.Play(Animator.Id("on"));
        test.Step();
        Assert.Equal(("on", 0.5f), (animator.Current, animator.ClipLength));
        test.Until(() => animator.Current == "shine", 1);
        Assert.Equal("cheer ", heard);
        Assert.Equal(2, node.LocalScale.X, 0.1f);

        // Switched off it holds still; what it was told meanwhile comes first when it is on again.
        animator.Enabled = false;
        var held = node.LocalScale;
        test.Steps(10);
        Assert.Equal(held, node.LocalScale);
        animator.Play("on");
        Assert.Null(animator.Current);
        animator.Enabled = true;
        Assert.Equal("on", animator.Current);
    }
}
