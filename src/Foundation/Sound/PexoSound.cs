using KestromPlatform.Diagnostics;

namespace KestromModule.PexoSound;

/// <summary>Plays clips by name: effects on as many players as they need, background tracks on numbered channels.</summary>
public sealed class PexoSound
{
    sealed class State { public PexoSound? instance; }

    const string themeSettingsAssetName = "PexoSoundSettings";
    const float FadeTime = 0.5f;
    const float Silence = 0.3f;

    readonly Dictionary<string, ClipInfo> clipDic = [];
    readonly List<ClipInfo?> clipsForBGM = [];

    public static PexoSound Instance =>
        Run.Get<State>().instance ??= Resources.Json<PexoSound>($"config/{themeSettingsAssetName}.json") ?? new PexoSound();

    /// <summary>The clips that it knows.</summary>
    public string[] audioClips { get; init; } = [];
    /// <summary>Whether a play that a clip's limit refuses is told.</summary>
    public bool warnOnSkip { get; init; } = true;

    public void Initialize()
    {
        foreach (var clip in audioClips) clipDic.TryAdd(clip, new ClipInfo(clip));
    }

    public ClipInfo? FindClipInfoByName(string clipName)
    {
        if (clipDic.TryGetValue(clipName, out var clip)) return clip;
        Debugger.Assert(false, "Can't found audio clip - " + clipName);
        return null;
    }

    public void Play(string clipName, float volume = 1, bool loop = false, float pitch = 1, float interval = 0) =>
        FindClipInfoByName(clipName)?.Play(volume, loop, pitch, interval, warnOnSkip);

    public void Stop(string clipName) => FindClipInfoByName(clipName)?.Stop();
    public bool IsPlaying(string clipName) => FindClipInfoByName(clipName) is { IsPlaying: true };
    public void SetMaxChannelForClip(string clipName, int maxChn) => FindClipInfoByName(clipName)?.SetMaxChannel(maxChn);

    public void StopAll()
    {
        foreach (var clip in clipDic.Values) clip.Stop();
    }

    public void SetPitch(string clipName, float amount, bool useFade = true)
    {
        if (FindClipInfoByName(clipName) is not { } clip) return;
        var id = "SetPitch_" + clipName;
        Tween.Complete(id);
        var player = clip.GetPlayer();
        if (useFade) Tween.Number(player.Pitch, amount, FadeTime, pitch => player.Pitch = pitch).Named(id);
        else clip.SetPitch(amount);
    }

    public void SetVolumeSFX(float volumeSFX)
    {
        foreach (var clip in clipDic.Values)
            if (!clipsForBGM.Contains(clip)) clip.SetVolume(volumeSFX);
    }

    public void SetVolumeBGM(float volumeBGM) => VolumeOfBGM = volumeBGM;

    public float VolumeOfBGM
    {
        get => clipsForBGM.FirstOrDefault()?.GetPlayer().Volume ?? 0;
        set
        {
            foreach (var track in clipsForBGM) track?.GetPlayer().Volume = value;
        }
    }

    public bool IsPlayingBGM(int channel = 0) => clipsForBGM.ElementAtOrDefault(channel) is { IsPlaying: true };

    static string FadeOf(int channel) => "BGM_Fade_" + channel;

    /// <summary>Lets the channel's track fade, then begins the new one. The one that plays already plays on.</summary>
    public void PlayBGM(string clipName, float volume = 1, int channel = 0, bool loop = true, bool useFade = true)
    {
        while (clipsForBGM.Count <= channel) clipsForBGM.Add(null);
        if (FindClipInfoByName(clipName) is not { } track)
        {
            Debugger.Error("PexoSound.PlayBGM fail : clip not found " + clipName);
            return;
        }
        var prev = clipsForBGM[channel] is { IsRunning: true } playing ? playing : null;
        clipsForBGM[channel] = track;
        Tween.Kill(FadeOf(channel));
        if (prev == track)
        {
            track.GetPlayer().VolumeTo(volume, FadeTime).Named(FadeOf(channel));
            return;
        }
        if (!useFade)
        {
            prev?.Stop();
            track.Play(volume, loop);
            return;
        }
        var fade = new Sequence();
        if (prev != null) fade.Append(prev.GetPlayer().VolumeTo(0, FadeTime)).Pause(Silence);
        // However the fade ends, the track that was leaving must not play on unheard.
        fade.Call(() => track.Play(volume, loop)).OnEnd(() => prev?.Stop()).Named(FadeOf(channel));
    }

    /// <summary>The channel keeps its track.</summary>
    public void StopBGM(int channel = 0, bool useFade = true, float fadeTime = FadeTime)
    {
        if (channel >= clipsForBGM.Count) return;
        var track = clipsForBGM[channel];
        Debugger.Assert(track != null, "");
        if (track == null) return;
        Tween.Kill(FadeOf(channel));
        if (!track.IsRunning) return;
        if (useFade) track.GetPlayer().VolumeTo(0, fadeTime).OnComplete(track.Stop).Named(FadeOf(channel));
        else track.Stop();
    }

    public void StopBGMAll(bool useFade = true)
    {
        for (var channel = 0; channel < clipsForBGM.Count; channel++) StopBGM(channel, useFade);
    }
}
