/// Sends waves off one after another, without end.
public sealed class WaveEffector : Component
{
    public WaveEffect[] waves = [];
    /// Seconds that one travels, and between the starts of two.
    public float duration, interval;

    /// Clouds that drift over a page of that width, from the right to the left.
    public static Node BuildClouds(float width)
    {
        const int count = 3;
        const float seconds = 40;
        var (from, to) = (Kit.Box(0, 0).At(width / 2 + 160, 0), Kit.Box(0, 0).At(-width / 2 - 160, 0));
        var clouds = Enumerable.Range(0, count).Select(i =>
        {
            var cloud = Kit.Art("smoke", 2 + i * 0.4f);
            cloud.Color = Color.White.Fade(0.5f);
            return cloud.Node.Add<WaveEffect>(wave => (wave.startPoint, wave.endPoint) = (from, to));
        }).ToArray();
        var sky = Kit.Box(width, 0, from, to);
        foreach (var cloud in clouds) from.Holds(cloud);
        sky.Add<WaveEffector>(effector => (effector.waves, effector.duration, effector.interval) = (clouds, seconds, seconds / (count - 1)));
        return sky;
    }

    protected override void WhenStarted()
    {
        for (var i = 0; i < waves.Length; i++) waves[i].StartEffect(duration, interval * i, interval * waves.Length - duration);
    }
}
