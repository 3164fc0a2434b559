namespace Fennoway.Game;

/// <summary>The voices of music or of effects. A voice that has ended makes room for the next.</summary>
sealed class SoundChannel
{
    readonly List<Voice> voices = [];

    public IReadOnlyList<Voice> Voices => voices;

    public void Play(string clip, bool loop, float volume, float pitch = 1)
    {
        var voice = Speaker.Play(clip, volume, pitch, loop);
        var free = voices.FindIndex(v => !v.IsPlaying);
        if (free < 0) voices.Add(voice);
        else voices[free] = voice;
    }
}
