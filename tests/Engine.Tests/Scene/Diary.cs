using System.Collections;

namespace Fennoway.Tests.Engine;

/// <summary>Writes down which of its hooks ran.</summary>
sealed class Diary : Component
{
    public List<string> Pages { get; set; } = [];
    public Action<string>? Also { get; set; }

    void Write(string hook)
    {
        Pages.Add($"{Node.Name} {hook}");
        Also?.Invoke(hook);
    }

    protected override void WhenCreated() => Write("created");
    protected override void WhenEnabled() => Write("enabled");
    protected override void WhenStarted() => Write("started");
    protected override void EachFrame() => Write("frame");
    protected override void EachFixedStep() => Write("step");
    protected override void LateInFrame() => Write("late");
    protected override void WhenDisabled() => Write("disabled");
    protected override void WhenDestroyed() => Write("destroyed");
    protected override void WhenPaused(bool paused) => Write(paused ? "paused" : "resumed");
    protected override void WhenQuitting() => Write("quitting");

    public IEnumerator Routine()
    {
        for (var n = 1; ; n++)
        {
            Write($"routine {n}");
            yield return null;
        }
    }

    /// <summary>What was written since the last time.</summary>
    public string Read()
    {
        var text = string.Join(", ", Pages);
        Pages.Clear();
        return text;
    }
}
