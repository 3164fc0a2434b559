using System.Numerics;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

public class AnimationTests
{
    static T Make<T>(TestHost test, Action<T> set) where T : Component, new() => new Node("Popup", test.Root).Add(set);

    [Fact]
    public void Popups_grow_slide_and_come_back_to_their_place()
    {
        using var test = new TestHost();
        var root = new Node("Root", test.Root) { Size = new Vector2(100) };
        var slide = Make<SlideAnimation>(test, s => (s._root, s._inDirection) = (root, SlideAnimation.DIRECTION.LEFT));
        var opening = slide.AnimationIn();
        Assert.Equal(-Screen.Size.X, root.Anchored.X);
        test.Await(opening);
        Assert.Equal(Vector2.Zero, root.Anchored);
        test.Await(slide.AnimationOut());
        Assert.Equal(Vector2.Zero, root.Anchored);

        var scale = Make<ScaleAnimation>(test, s => (s._root, s._outFadeRoot) = (root, true));
        opening = scale.AnimationIn();
        Assert.Equal(Vector3.Zero, root.LocalScale);
        test.Await(opening);
        Assert.Equal(Vector3.One, root.LocalScale);
        test.Await(scale.AnimationOut());
        Assert.Equal((Vector3.Zero, 1f), (root.LocalScale, root.Get<Group>()!.Alpha));

        test.Await(Make<DefaultAnimation>(test, d => d._root = root).AnimationIn());
        Assert.Equal(Vector3.One, root.LocalScale);
    }

    [Fact]
    public void A_transition_covers_the_whole_screen_between_two_pages()
    {
        using var test = new TestHost();
        Func<IPageTransition, (double Out, double In)> play = transition =>
        {
            var start = Frame.Time;
            test.Await(transition.TransitionOut(null!));
            var covered = Frame.Time;
            test.Await(transition.TransitionIn(null!));
            return (covered - start, Frame.Time - covered);
        };
        foreach (var transition in new IPageTransition[] { new FadeTransition(), new SpotlightTransition() })
        {
            var (cover, uncover) = play(transition);
            Assert.InRange(cover, 0.45, 0.56);
            Assert.InRange(uncover, 0.45, 0.56);
            Assert.False(Scene.Current.Root.Find($"[{transition.GetType().Name}]")!.Active);
        }
    }

    sealed class Hint : OverlayHandler
    {
        public readonly List<string> Calls = [];
        public override void OnWillEnter(object? param) => Calls.Add($"will enter {param}");
        public override void OnDidEnter(object? param) => Calls.Add($"did enter {param}");
        public override void OnWillLeave() => Calls.Add("will leave");
        public override void OnDidLeave() => Calls.Add("did leave");
    }

    [Fact]
    public void An_overlay_is_switched_on_and_off_once()
    {
        using var app = new TestApp();
        var parent = new Node("Overlays");
        var hint = new Node("Hint", parent).Add<Hint>();
        parent.Add<OverlayParent>();
        parent.SetParent(app.Root);
        Assert.False(OverlayManager.IsActive("Hint"));
        OverlayManager.Show("Hint", 7);
        OverlayManager.Show("Hint", 8);
        OverlayManager.Close("Hint");
        OverlayManager.Close("Hint");
        Assert.Equal(["will enter 7", "did enter 7", "will leave", "did leave"], hint.Calls);
        parent.DestroyNow();
        Assert.Throws<KeyNotFoundException>(() => OverlayManager.Show("Hint"));
    }

    sealed class Bar : IChangeScene
    {
        public readonly List<float> Shown = [];
        public bool IsComplete;
        public void OnChangeSceneUpdate(float progress) => Shown.Add(progress);
        public void OnChangeSceneComplete() => IsComplete = true;
    }

    [Fact]
    public void The_next_scene_begins_when_its_bar_has_filled()
    {
        using var test = new TestHost();
        Scene.Register("First", () => new Node());
        Scene.Register("Next", () => new Node());
        Scene.Load("First");
        var bar = new Bar();
        var start = Frame.Time;
        test.Await(AppSceneManager.Change("Next", bar));
        Assert.Equal(("Next", 1, true), (Scene.Current.Name, Scene.Loaded.Count, bar.IsComplete));
        Assert.InRange(Frame.Time - start, 2, 2.2);
        Assert.Equal(bar.Shown.Order(), bar.Shown);
        Assert.Equal(1, bar.Shown.Last());
    }
}
