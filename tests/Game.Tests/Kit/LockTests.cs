using System.Numerics;
using KestromModule.Core;

namespace Fennoway.Tests.Game;

public sealed class LockTests
{
    sealed class Listener(List<string> heard, string name) : IEscapeListener { public void OnEscape() => heard.Add(name); }

    static List<IndicatorWithMessage> Seen => Scene.All<IndicatorWithMessage>();

    [Fact]
    public void One_lock_is_on_or_off_and_the_other_counts()
    {
        using var app = new TestApp();
        IndicatorWithMessage.Initialize();
        ScreenMultiLock.Initialize();
        Assert.Empty(Seen);

        ScreenLock.Lock();
        ScreenLock.Lock("Saving");
        using (new ScreenMultiLock("Waiting"))
        {
            ScreenMultiLock.Lock();
            Assert.Equal(2, Seen.Count);
            ScreenLock.Unlock();
            ScreenMultiLock.Unlock();
            Assert.Equal((false, true), (ScreenLock.IsLock, ScreenMultiLock.IsLock));
            Assert.Equal("", Assert.Single(Seen).InternalText); // the latest lock was an invisible one
        }
        ScreenMultiLock.Unlock();
        Assert.False(ScreenMultiLock.IsLock);
        Assert.Empty(Seen);
    }

    sealed class Piece : Component, IColliderPress
    {
        public Action Pressed = () => { };
        void IColliderPress.WhenColliderPressed() => Pressed();
    }

    [Fact]
    public void A_locked_screen_keeps_taps_from_the_board_too()
    {
        using var app = new TestApp();
        var presses = 0;
        var piece = new Node("Kart", app.Root) { Extent = new(78, 78) };
        piece.Add<Collider>();
        piece.Add<Piece>().Pressed = () => presses++;

        using (new ScreenMultiLock())
        {
            app.Step();
            app.Tap(piece);
            Assert.Equal(0, presses);
        }
        app.Tap(piece);
        Assert.Equal(1, presses);
    }

    static Node Clickable(TestApp app, Action clicked)
    {
        var button = new Node("Button", app.Root) { Extent = new(200, 100) };
        button.Add<Image>();
        button.Add<Button>().Clicked += clicked;
        return button;
    }

    [Fact]
    public void A_locked_screen_takes_no_taps()
    {
        using var app = new TestApp();
        var clicks = 0;
        var button = Clickable(app, () => clicks++);

        ScreenLock.Lock("Saving");
        app.Steps(30);
        app.Tap(button);
        Assert.Equal(0, clicks);
        // What it has shown still fades.
        ScreenLock.Unlock();
        app.Step();
        app.Tap(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_press_that_came_too_early_is_forgotten_with_its_page_and_where_it_was_a_drag_or_the_screen_told_to_wait()
    {
        using var app = new TestApp();
        var clicks = 0;
        var page = new Node("Page", app.Root).Fill();
        page.Add<EarlyPress>();
        var button = Clickable(app, () => clicks++);
        button.SetParent(page);
        var look = button.Add<Canvas>(canvas => canvas.StaysInPlace = true);

        Assert.Equal(1, ClicksAfter(new ScreenMultiLock()));
        Assert.Equal(0, ClicksAfter(new ScreenMultiLock(), () => page.Active = false));
        Assert.Equal(0, ClicksAfter(new ScreenMultiLock(), () => look.Enabled = false));
        Assert.Equal(0, ClicksAfter(new ScreenMultiLock("Saving")));
        Assert.Equal(0, ClicksAfter(new ScreenMultiLock(), pull: new(0, 40)));

        int ClicksAfter(IDisposable locked, Action? change = null, Vector2 pull = default)
        {
            clicks = 0;
            using (locked)
            {
                app.Step();
                app.Drag(button, pull);
                app.Steps(5);
                Assert.Equal(0, clicks);
                change?.Invoke();
            }
            app.Steps(5);
            page.Active = look.Enabled = true;
            app.Steps(5);
            return clicks;
        }
    }

    [Theory]
    [InlineData("down up", 1)]
    [InlineData("down up move", 1)]
    [InlineData("down move up", 0)]
    [InlineData("down lost", 0)]
    public void A_press_that_came_too_early_is_a_click_or_none_also_within_one_frame(string hand, int expected)
    {
        using var app = new TestApp();
        var clicks = 0;
        app.Root.Add<EarlyPress>();
        var at = Screen.ToWindow(Clickable(app, () => clicks++).Middle());
        using (new ScreenMultiLock())
        {
            app.Step();
            foreach (var does in hand.Split(' '))
                if (does == "down") InputQueue.PointerDown(0, at);
                else if (does == "up") InputQueue.PointerUp(0, at);
                else if (does == "lost") InputQueue.PointerLost(0);
                else InputQueue.PointerMove(0, at += new Vector2(0, 40));
            app.Steps(5);
        }
        app.Steps(5);
        Assert.Equal(expected, clicks);
    }

    [Theory]
    // It may still be meant for what the first press has taken away.
    [InlineData(0.6, 0)]
    [InlineData(1.2, 1)]
    public void A_press_that_came_too_early_is_none_where_another_thing_lay_a_moment_ago(double seconds, int expected)
    {
        using var app = new TestApp();
        var clicks = 0;
        app.Root.Add<EarlyPress>();
        var button = Clickable(app, () => clicks++);
        ScreenMultiLock? locked = null;
        var film = Clickable(app, () => locked = new ScreenMultiLock());
        film.Get<Button>()!.Clicked += () => film.Active = false;
        app.Step();
        app.Tap(film);
        app.Steps((int)(seconds * 60));
        app.Tap(button);
        locked!.Dispose();
        app.Steps(5);
        Assert.Equal(expected, clicks);
    }

    sealed class Question : Component;

    [Fact]
    public void An_answered_question_is_gone_at_once_and_its_picture_fades()
    {
        using var app = new TestApp();
        var clicks = 0;
        var button = Clickable(app, () => clicks++);
        var question = new Node("Question", app.Root).Fill().Add<Question>();
        Kit.Dim(question);
        app.Steps(30);

        question.FadeAwayAsync().Forget();
        app.Step();
        app.Tap(button);
        Assert.Equal((null, true, 1), (Scene.First<Question>(), question.Node.IsAlive, clicks));
        app.Steps(30);
        Assert.False(question.Node.IsAlive);
    }

    [Fact]
    public void The_back_key_reaches_the_top_one_once_when_it_is_let_go()
    {
        using var app = new TestApp();
        var heard = new List<string>();
        var back = EscapeButtonHandler.Instance;
        back.PushListener(new Listener(heard, "popup"));
        back.Insert(0, new Listener(heard, "page"));

        InputQueue.KeyDown("Escape");
        app.Steps(5);
        Assert.Empty(heard);
        InputQueue.KeyUp("Escape");
        app.Steps(5);
        Assert.Equal(["popup"], heard);

        back.Lock();
        app.Key("Escape");
        back.Unlock();
        back.PopListener();
        app.Key("Escape");
        Assert.Equal(["popup", "page"], heard);

        back.Insert(2, null);
        Assert.Equal(1, back.Count());
        Assert.Single(app.Failures);
    }
}
