namespace Fennoway.Engine;

/// A sound that plays or has played.
public sealed class Voice
{
    public string Clip { get; internal init; } = "";
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loops { get; init; }
    public bool IsPlaying { get; private set; } = true;
    public void Stop() => IsPlaying = false;
    public void Pause() { }
    public void Resume() { }
}

/// Named clips from assets/sound, many at once. Without a sound device the game runs silently.
public static class Speaker
{
    sealed class State { public float Volume = 1; }

    public static float Volume { get => Run.Get<State>().Volume; set => Run.Get<State>().Volume = value; }
    public static bool Has(string clip) => File.Exists(Resources.PathOf($"sound/{clip}.ogg"));
    public static Voice Play(string clip, float volume = 1, float pitch = 1, bool loops = false) =>
        new() { Clip = clip, Volume = volume, Pitch = pitch, Loops = loops };
}
