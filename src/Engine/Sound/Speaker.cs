namespace Fennoway.Engine;

/// <summary>Plays the clips of assets/sound by name, many at once. Without a sound device the game runs silently.</summary>
public static class Speaker
{
    internal sealed class State
    {
        public readonly Dictionary<string, Clip?> Clips = [];
        public readonly List<Voice> Played = [];
        public Mixer? Mixer;
        public float Volume = 1;
        double pausedAt, lost;

        public bool IsPaused { get; private set; }
        /// <summary>Seconds in which sounds could be heard.</summary>
        public double Time => (IsPaused ? pausedAt : Frame.UnscaledTime) - lost;

        public void Pause(bool paused)
        {
            if (IsPaused == paused) return;
            if (paused) pausedAt = Frame.UnscaledTime;
            else lost += Frame.UnscaledTime - pausedAt;
            IsPaused = paused;
        }

        public Clip? Find(string name)
        {
            if (Clips.TryGetValue(name, out var clip)) return clip;
            return Clips[name] = Clip.Find(name);
        }
    }

    static State My => Run.Get<State>();

    /// <summary>Of everything together.</summary>
    public static float Volume
    {
        get => My.Volume;
        set { My.Volume = value; My.Mixer?.Volume = value; }
    }

    /// <summary>Holds everything that plays.</summary>
    public static bool IsPaused
    {
        get => My.IsPaused;
        set { My.Pause(value); My.Mixer?.IsPaused = value; }
    }

    public static bool Has(string clip) => My.Find(clip) != null;

    public static Voice Play(string clip, float volume = 1, float pitch = 1, bool loops = false)
    {
        var voice = new Voice { Clip = clip, Volume = volume, Pitch = pitch, Loops = loops };
        voice.Start();
        return voice;
    }

    /// <summary>What was started, in order. Kept only while no sound device listens, for tests.</summary>
    public static IReadOnlyList<Voice> Played => My.Played;

    /// <summary>For a sound device, which pulls what is heard from the mixer. What plays already is heard from its beginning.</summary>
    public static Mixer Connect()
    {
        var my = My;
        if (my.Mixer != null) return my.Mixer;
        my.Mixer = new Mixer { Volume = my.Volume, IsPaused = my.IsPaused };
        foreach (var voice in my.Played)
            if (voice.IsPlaying) voice.Start();
        my.Played.Clear();
        return my.Mixer;
    }
}
