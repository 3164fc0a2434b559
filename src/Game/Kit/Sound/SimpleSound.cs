using Record;

namespace Fennoway.Game;

/// <summary>Plays the game's music and effects, as far as the player has them switched on.</summary>
public static class SimpleSound
{
    sealed class State
    {
        public readonly SoundChannel Music = new(), Effects = new();
        /// <summary>None for a sound that has no file.</summary>
        public readonly Dictionary<SoundName, string?> Clips = [];
        public readonly Dictionary<SoundName, double> LastPlayTime = [];
        public SoundName CurrentBGM = SoundName.bgm_main;
    }

    static State My => Run.Get<State>();

    /// <summary>The same effect is not begun again within the interval: many karts that match in one frame sound once.</summary>
    public static void Play(SoundName soundName, bool loop = false, float minInterval = 0.05f, float volume = 1, float pitch = 1)
    {
        if (soundName == SoundName.None || !PlayerInfo.EnableSfx || ClipOf(soundName, music: false) is not { } clip) return;
        if (My.LastPlayTime.TryGetValue(soundName, out var last) && IsWithin(minInterval, last)) return;
        My.LastPlayTime[soundName] = Frame.Time;
        My.Effects.Play(clip, loop, volume, pitch);
    }

    /// <summary>Remembered also while music is off. Other music goes on: whoever changes the track stops it first.</summary>
    public static void PlayBGM(SoundName soundName, bool loop = true, float volume = 1)
    {
        if (soundName == SoundName.None) return;
        My.CurrentBGM = soundName;
        if (!PlayerInfo.EnableBgm || ClipOf(soundName, music: true) is not { } clip) return;
        if (My.Music.Voices.Any(voice => voice.Clip == clip && voice.IsPlaying && !Tween.IsActive(voice))) return;
        My.Music.Play(clip, loop, volume);
    }

    public static void PlayCurrentBGM() => PlayBGM(My.CurrentBGM);

    public static void StopBGM(float fadeSec = 0)
    {
        foreach (var voice in My.Music.Voices)
        {
            Tween.Kill(voice);
            if (!voice.IsPlaying) continue;
            if (fadeSec == 0) voice.Stop();
            else voice.VolumeTo(0, MathF.Abs(fadeSec)).Named(voice).OnComplete(voice.Stop);
        }
    }

    public static void Stop(SoundName soundName)
    {
        if (soundName == SoundName.None || ClipOf(soundName, IsMusic(soundName)) is not { } clip) return;
        var channel = IsMusic(soundName) ? My.Music : My.Effects;
        if (channel.Voices.Where(voice => voice.Clip == clip).MaxBy(voice => voice.IsPlaying) is { } found) found.Stop();
        else Debugger.Error("해당 사운드가 재생 중이 아님: " + soundName);
    }

    static bool IsMusic(SoundName soundName) => soundName is SoundName.bgm_main or SoundName.bgm_play or SoundName.bgm_hard;

    static string? ClipOf(SoundName soundName, bool music)
    {
        if (!My.Clips.TryGetValue(soundName, out var clip))
            My.Clips[soundName] = clip = Speaker.Has(soundName.ToString()) ? soundName.ToString() : null;
        if (clip != null && IsMusic(soundName) == music) return clip;
        Debugger.Error("해당 사운드를 찾을 수 없음: " + soundName);
        return null;
    }

    /// <summary>Frames add up to a hair less than the time they stand for.</summary>
    static bool IsWithin(float interval, double last) => Frame.Time - last < interval - 1e-4;
}
