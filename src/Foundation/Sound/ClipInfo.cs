using KestromPlatform.Diagnostics;

namespace KestromModule.PexoSound;

/// <summary>One clip with its players.</summary>
public sealed class ClipInfo
{
    readonly List<Voice> sources = [];
    double lastPlayTime;
    int maxCnt;

    public ClipInfo(string _clip, int max = 0)
    {
        clip = _clip;
        SetMaxChannel(max);
    }

    public string clip { get; }
    public bool IsPlaying => sources.Exists(source => source.IsPlaying && source.Volume > 0);

    /// <summary>Also when it is too quiet to be heard.</summary>
    public bool IsRunning => sources.Exists(source => source.IsPlaying);

    /// <summary>At most that many at once; 0 for as many as are asked for.</summary>
    public void SetMaxChannel(int max)
    {
        maxCnt = max;
        if (max > 0) GetPlayer(max - 1);
    }

    public Voice GetPlayer(int idx = 0)
    {
        while (sources.Count <= idx) sources.Add(new Voice { Clip = clip, Volume = 0 });
        return sources[idx];
    }

    /// <summary>False when it did not start: too soon after the last time, or too many at once.</summary>
    public bool Play(float volume, bool loop, float pitch = 1, float minimumInterval = 0, bool warnOnSkip = true)
    {
        if (Frame.Time - lastPlayTime < minimumInterval) return false;
        var free = sources.Find(source => !source.IsPlaying);
        if (free == null && maxCnt > 0)
        {
            if (warnOnSkip) Debugger.Warning($"PexoSoundHelper : ChannelCount({maxCnt}) for clip[{clip}] exceeded. skipping..");
            return false;
        }
        free ??= GetPlayer(sources.Count);
        (free.Volume, free.Loops, free.Pitch) = (volume, loop, pitch);
        free.Start();
        lastPlayTime = Frame.Time;
        return true;
    }

    public void Stop()
    {
        SetVolume(0);
        sources.ForEach(source => source.Stop());
    }

    public void SetVolume(float vol) => sources.ForEach(source => source.Volume = vol);
    public void SetPitch(float amount) => sources.ForEach(source => source.Pitch = amount);
}
