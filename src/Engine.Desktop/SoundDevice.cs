using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// <summary>The sound card, which takes from the mixer what it plays. Without a card the sounds run unheard.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(2);

    readonly GCHandle self;
    readonly Mixer mixer = Speaker.Connect();
    readonly float[] block = new float[4096];
    SDL_AudioStream* stream;
    long lastLook = Stopwatch.GetTimestamp();
    bool hasLostCard;

    public SoundDevice()
    {
        self = GCHandle.Alloc(this);
        // 46 ms: with half of that, other programs' work on the processor tore holes into the music.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
        Begin();
        App.Paused += Hold;
    }

    void Begin()
    {
        if (HasCard) stream = Open();
        hasLostCard &= stream == null;
        if (stream == null) stream = OpenSilent();
        if (stream == null) Log.Warning($"No sound: {SDL_GetError()}");
        else SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>A sound server that ends takes its cards along. The library finds those of the next one only when it begins anew.</summary>
    public void FindLostCard()
    {
        if (stream == null || Stopwatch.GetElapsedTime(lastLook) < BetweenLooks) return;
        lastLook = Stopwatch.GetTimestamp();
        hasLostCard |= !HasDevices;
        if (!hasLostCard || !HasCard) return;
        Close();
        Begin();
    }

    static bool HasDevices
    {
        get
        {
            int count;
            SDL_free(SDL_GetAudioPlaybackDevices(&count));
            return count > 0;
        }
    }

    /// <summary>Asked first, as the system's library writes a page of complaints where there is none.</summary>
    static bool HasCard => Directory.Exists("/dev/snd") || Environment.GetEnvironmentVariable("PULSE_SERVER") is { Length: > 0 }
        || Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is { Length: > 0 } run && File.Exists(Path.Combine(run, "pulse/native"));

    SDL_AudioStream* Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return null;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        var opened = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, GCHandle.ToIntPtr(self));
        if (opened == null) SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        return opened;
    }

    SDL_AudioStream* OpenSilent()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        var silent = Open();
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        return silent;
    }

    void Hold(bool paused)
    {
        if (paused) SDL_PauseAudioStreamDevice(stream);
        else SDL_ResumeAudioStreamDevice(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint device, SDL_AudioStream* stream, int needed, int total)
    {
        var my = (SoundDevice)GCHandle.FromIntPtr(device).Target!;
        for (var left = needed / sizeof(float); left > 0;)
        {
            var part = my.block.AsSpan(0, Math.Min((left + 1) / 2 * 2, my.block.Length));
            my.mixer.Read(part);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
            left -= part.Length;
        }
    }

    void Close()
    {
        if (stream == null) return;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        stream = null;
    }

    public void Dispose()
    {
        Close();
        self.Free();
    }
}
