namespace Fennoway.Engine;

/// The running tweens of the run.
sealed class TweenLoop
{
    readonly List<Tween> running = [];

    public void Join(Tween tween) => running.Add(tween);

    public void Advance(float delta, float unscaled)
    {
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            if (tween.IsRunning) FrameLoop.Guard(() => tween.Advance(tween.IsUnscaled ? unscaled : delta));
        }
        running.RemoveAll(static t => !t.IsRunning || t.IsInside);
    }

    public IEnumerable<Tween> Of(object id) => running.Where(t => t.IsRunning && !t.IsInside && id.Equals(t.Id));

    /// Its target is gone: they end without a word.
    public void Forget(Node target)
    {
        foreach (var t in running.ToArray())
            if (t.Target == target && t.IsRunning) t.Kill();
    }
}
