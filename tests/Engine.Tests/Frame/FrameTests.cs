namespace Fennoway.Tests.Engine;

public sealed class FrameTests : IDisposable
{
    // Made before the test method runs, as many tests do: the test runner then puts a context of its own on top.
    readonly TestHost host = new();

    public void Dispose()
    {
        Assert.Empty(host.Failures);
        host.Dispose();
    }

    [Fact]
    public void One_frame_goes_in_order()
    {
        var diary = new Node("a", host.Root).Add<Diary>();
        diary.StartRoutine(diary.Routine());
        AwaitFrame().Forget();
        AwaitEnd().Forget();
        Tween.Number(0, 1, 1, _ => diary.Pages.Add("tween"));
        diary.Read();

        host.Step(0.02);
        Assert.Equal("a started, a step, a frame, awaited, a routine 2, tween, a late, end", diary.Read());
        host.Step(0.02);
        Assert.Equal("a step, a frame, awaited again, a routine 3, tween, a late", diary.Read());

        async Task AwaitFrame()
        {
            await Frame.Next();
            diary.Pages.Add("awaited");
            await Frame.Next();
            diary.Pages.Add("awaited again");
        }

        async Task AwaitEnd()
        {
            await Frame.End();
            diary.Pages.Add("end");
        }
    }

    [Fact]
    public void A_result_resumes_its_waiter_inside_the_call_also_between_frames()
    {
        var answer = new TaskCompletionSource<int>();
        var heard = 0;
        Wait().Forget();
        answer.SetResult(5);
        Assert.Equal(5, heard);

        async Task Wait()
        {
            heard = await answer.Task;
        }
    }

    [Fact]
    public void Work_of_other_threads_comes_back_in_the_next_frame()
    {
        var thread = Environment.CurrentManagedThreadId;
        var resumedOn = 0;
        var work = new TaskCompletionSource();
        Wait().Forget();
        TestHost.OnAnotherThread(work.SetResult);
        Assert.Equal(0, resumedOn);
        host.Step();
        Assert.Equal(thread, resumedOn);

        async Task Wait()
        {
            await work.Task;
            resumedOn = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void Delays_end_in_the_first_frame_at_or_past_their_time()
    {
        var scaled = Frame.Delay(200);
        var real = Frame.DelayUnscaled(200);
        host.Steps(11);
        Assert.False(scaled.IsCompleted || real.IsCompleted);
        host.Step();
        Assert.True(scaled.IsCompleted && real.IsCompleted);

        Frame.Speed = 0;
        (scaled, real) = (Frame.Delay(100), Frame.DelayUnscaled(100));
        host.Steps(600);
        Assert.Equal((false, true), (scaled.IsCompleted, real.IsCompleted));
    }

    [Fact]
    public void A_condition_is_tested_once_a_frame_and_never_inside_the_call()
    {
        var tested = 0;
        var until = Frame.Until(() => ++tested == 3);
        Assert.Equal(0, tested);
        host.Steps(5);
        Assert.Equal((3, true), (tested, until.IsCompleted));

        using var cancel = new CancellationTokenSource();
        var endless = Frame.Until(() => false, cancel.Token);
        cancel.Cancel();
        host.Step();
        Assert.True(endless.IsCanceled);
    }

    [Fact]
    public void Closing_the_window_pauses_asks_and_quits_each_once()
    {
        var diary = new Node("a", host.Root).Add<Diary>();
        diary.Read();
        var mayQuit = false;
        App.MayQuit += () => { diary.Pages.Add("asked"); return mayQuit; };

        Assert.False(host.Host.Close());
        Assert.Equal("a paused, asked, a resumed", diary.Read());
        mayQuit = true;
        Assert.True(host.Host.Close());
        Assert.True(host.Host.Close());
        Assert.Equal("a paused, asked, a quitting", diary.Read());
    }

    [Fact]
    public void After_a_stall_only_the_last_fixed_steps_are_made_up_for()
    {
        var diary = new Node("a", host.Root).Add<Diary>();
        host.Step(3);
        Assert.InRange(diary.Pages.Count(page => page == "a step"), 1, 5);
    }

    [Fact]
    public void Nothing_is_left_out_after_the_device_has_slept()
    {
        using var player = new Host();
        player.Step(8 * 60 * 60);
        Assert.InRange(Frame.Time, 0.01, 0.2);
    }

    [Fact]
    public void The_time_away_is_no_game_time()
    {
        host.Step(1);
        host.Host.Pause(true);
        host.Step(100);
        host.Host.Pause(false);
        host.Step(1);
        Assert.Equal((2, 2d, 102d), (Frame.Number, Frame.Time, Clock.RealSeconds));
    }
}
