namespace Fennoway.Engine;

/// <summary>The running tweens of the run.</summary>
sealed class TweenLoop
{
    readonly List<Tween> running = [];

    public void Join(Tween tween) => running.Add(tween);

    public void Advance(int frame, double delta, double unscaled)
    {
        // Also those that are made on the way, so that their start is seen.
        for (var i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (tween.HasEnded || tween.IsInside) continue;
            try
            {
                if (tween.Target is { IsAlive: false }) tween.Kill();
                else tween.Advance(frame, tween.IsUnscaled ? unscaled : delta);
            }
            catch (Exception e)
            {
                Log.Exception(e);
                tween.Kill();
            }
        }
        running.RemoveAll(static t => t.HasEnded || t.IsInside);
    }

    public List<Tween> Of(object id) =>
        running.FindAll(t => t.IsRunning && !t.IsInside && (id.Equals(t.Id) || id == t.Target));
}
