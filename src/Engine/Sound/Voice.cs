namespace Fennoway.Engine;

/// <summary>Plays one clip at a time. It can be started again, also with another clip.</summary>
public sealed class Voice
{
    Clip? clip;
    Track? track;
    bool isOn, isHeld;
    double position, since;

    public string Clip { get; set; } = "";
    public float Volume { get; set { field = value; track?.Volume = value; } } = 1;
    /// <summary>2 is an octave higher and twice as fast.</summary>
    public float Pitch { get; set { Settle(); field = value; track?.Pitch = value; } } = 1;
    public bool Loops { get; set { field = value; track?.Loops = value; } }

    /// <summary>From its start to its end; also while it is paused.</summary>
    public bool IsPlaying => isOn && clip != null && (Loops || Position < clip.Seconds);
    /// <summary>Seconds of the clip that have been heard.</summary>
    public double Position => isOn && !isHeld ? position + (Time - since) * Pitch : position;

    static double Time => Run.Get<Speaker.State>().Time;

    /// <summary>From the beginning.</summary>
    public void Start()
    {
        Stop();
        var speaker = Run.Get<Speaker.State>();
        clip = speaker.Find(Clip);
        if (clip == null) { Log.Warning($"There is no sound named {Clip}"); return; }
        (isOn, isHeld, position, since) = (true, false, 0, Time);
        if (speaker.Mixer == null) { speaker.Played.Add(this); return; }
        track = new Track { Volume = Volume, Pitch = Pitch, Loops = Loops };
        speaker.Mixer.Add(track);
        clip.OpenFor(track).Forget();
    }

    public void Stop()
    {
        Settle();
        isOn = false;
        track?.IsStopped = true;
        track = null;
    }

    public void Pause() => Hold(true);
    public void Resume() => Hold(false);

    void Hold(bool held)
    {
        Settle();
        isHeld = held;
        track?.IsHeld = held;
    }

    /// <summary>Keeps what was heard until now, before the pace changes.</summary>
    void Settle() => (position, since) = (Position, Time);
}
