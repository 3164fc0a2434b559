namespace KestromModule.PexoSound;

/// One player: a clip is heard as often at once as it has players.
public sealed class SoundSource
{
    Voice? voice;
    float volume, pitch = 1;

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            voice?.Volume = value;
        }
    }

    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = value;
            voice?.Pitch = value;
        }
    }

    public bool IsBusy => voice is { IsPlaying: true };

    public void Play(string clip, float volume, bool loop, float pitch)
    {
        (this.volume, this.pitch) = (volume, pitch);
        voice = Speaker.Play(clip, volume, pitch, loop);
    }

    public void Stop()
    {
        Volume = 0;
        voice?.Stop();
    }

    public Tween VolumeTo(float to, float seconds)
    {
        var from = 0f;
        return new Tween(seconds, () => from = Volume, share => Volume = from + (to - from) * share);
    }

    public Tween PitchTo(float to, float seconds)
    {
        var from = 0f;
        return new Tween(seconds, () => from = Pitch, share => Pitch = from + (to - from) * share);
    }
}
