using Fennoway.Engine.Desktop;
using Fennoway.Game;
using KestromModule.Ombrel;
using Pages;

namespace Fennoway.Benchmarks;

/// <summary>From the first page into a level: much of the code runs for the first time there.</summary>
static class Walk
{
    public const string Word = "--walk";

    /// <summary>In milliseconds, from the first page on, as it is every day: at the first start the game notes down what it needs.</summary>
    public static double SlowestFrame(int width, int height)
    {
        using var data = new TestFolder();
        Start();
        // The least of three: what else the machine does makes all slower.
        return Enumerable.Range(0, 3).Min(_ => Start());

        double Start() => Apart.Measure(Word, data.Path, $"{width}", $"{height}");
    }

    public static async Task<double> MeasureAsync(string data)
    {
        var slowest = 0f;
        await Frame.Until(() => PageManager.CurrentPage is MainPage && !PageManager.IsChanging);
        CodeAhead.Begin(data);
        await Frame.Next();
        Scene.Kept.Root.Add<Watch>(watch => watch.Seen += seconds => slowest = MathF.Max(slowest, seconds));
        await Frame.DelayUnscaled(8000);
        await CloseAllAsync();
        await PressAsync(((Component)PageManager.CurrentPage!).Node.Below<PlayButtonHandler>()!.ButtonRoot);
        await Frame.Until(() => PopupManager.CurrentPopup != null && !PopupManager.IsChanging);
        await PressAsync(((Component)PopupManager.CurrentPopup!).Node.AllBelow<PushButton>().First(b => b.Text == "PLAY").Node);
        await Frame.Until(() => PageManager.CurrentPage is PlayPage && !PageManager.IsChanging);
        await Frame.DelayUnscaled(3000);
        return slowest * 1000;
    }

    sealed class Watch : Component
    {
        public event Action<float>? Seen;
        protected override void EachFrame() => Seen?.Invoke(Frame.UnscaledDelta);
    }

    public static async Task CloseAllAsync()
    {
        while (PopupManager.CurrentPopup != null || PopupManager.IsChanging)
        {
            InputQueue.KeyDown("Escape");
            await Frame.Next();
            InputQueue.KeyUp("Escape");
            await Frame.DelayUnscaled(700);
        }
    }

    static async Task PressAsync(Node node)
    {
        await Frame.DelayUnscaled(500);
        var at = Screen.ToWindow(node.Middle());
        InputQueue.PointerDown(0, at);
        await Frame.DelayUnscaled(80);
        InputQueue.PointerUp(0, at);
    }
}
