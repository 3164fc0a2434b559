using KestromModule.HotKeyView;
using PagePopupSystem;
using Utility;

namespace Fennoway.Tests.Game;

/// <summary>Of two fades at once the later one wins, also when the earlier would take longer.</summary>
public sealed class FadeTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_curtain_that_closes_while_it_opens_is_closed()
    {
        FadeOutHelper.FadeIn();
        app.Steps(5);
        app.Await(FadeOutHelper.FadeOut());
        app.Steps(60);
        var curtain = FadeOutHelper.Transition.Node.Below<Image>()!;
        Assert.Equal((true, false, 1f), (FadeOutHelper.IsFadeOut, FadeOutHelper.OnAnimation, curtain.Color.A));
    }

    [Fact]
    public void The_list_of_keys_that_is_closed_while_it_comes_is_gone()
    {
        var view = HotKeyView.Build().Get<HotKeyView>()!;
        app.Root.Holds(view);
        view.ShowAsync().Forget();
        app.Steps(2);
        app.Key("Escape");
        app.Steps(60);
        Assert.Equal((0f, false), (view.Node.Get<Group>()!.Alpha, view.Node.Find("Curtain")!.Active));
    }

    [Fact]
    public void A_mark_that_is_switched_twice_shows_the_last_choice()
    {
        var mark = new Node("Toggle", app.Root);
        mark.Add<Toggle>();
        var effect = mark.Add<ToggleAlphaActivator>(all => all.canvasGroup = mark.Add<Group>());
        effect.ShowEffect(true);
        app.Steps(3);
        effect.ShowEffect(false);
        app.Steps(60);
        Assert.Equal(1, effect.canvasGroup.Alpha);
    }
}
