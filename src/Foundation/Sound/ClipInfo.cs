using KestromPlatform.Diagnostics;

namespace KestromModule.PexoSound;

/// One clip with its players.
public sealed class ClipInfo
{
    readonly List<SoundSource> sources = [];
    double lastPlayTime;
    int maxCnt;

    public ClipInfo(string _clip, int max = 0)
    {
        clip = _clip;
        SetMaxChannel(max);
    }

    public string clip { get; }
    public bool IsPlaying => sources.Exists(source => source.IsBusy && source.Volume > 0);

    /// At most that many at once; 0 for as many as are asked for.
    public void SetMaxChannel(int max)
    {
        maxCnt = max;
        if (max > 0) GetPlayer(max - 1);
    }

    public SoundSource GetPlayer(int idx = 0)
    {
        while (sources.Count <= idx) sources.Add(new SoundSource());
        return sources[idx];
    }

    /// False when it did not start: too soon after the last time, or too many at once.
    public bool Play(float volume, bool loop, float pitch = 1, float minimumInterval = 0, bool warnOnSkip = true)
    {
        if (Frame.Time - lastPlayTime < minimumInterval) return false;
        var free = sources.Find(source => !source.IsBusy);
        if (free == null && maxCnt > 0)
        {
            if (warnOnSkip) Debugger.Warning($"PexoSoundHelper : ChannelCount({maxCnt}) for clip[{clip}] exceeded. skipping..");
            return false;
        }
        (free ?? GetPlayer(sources.Count)).Play(clip, volume, loop, pitch);
        lastPlayTime = Frame.Time;
        return true;
    }

    public void Stop() => sources.ForEach(source => source.Stop());
    public void SetVolume(float vol) => sources.ForEach(source => source.Volume = vol);
    public void SetPitch(float amount) => sources.ForEach(source => source.Pitch = amount);
}
