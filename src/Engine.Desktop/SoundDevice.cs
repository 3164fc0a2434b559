using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Fennoway.Engine.Desktop;

/// The sound card, which takes from the mixer what it plays. Without a card the sounds run unheard.
public sealed unsafe class SoundDevice : IDisposable
{
    readonly SDL_AudioStream* stream;
    readonly GCHandle self;
    readonly Mixer mixer = Speaker.Connect();
    readonly float[] block = new float[4096];

    public SoundDevice()
    {
        self = GCHandle.Alloc(this);
        if (HasCard) stream = Open();
        if (stream == null) stream = OpenSilent();
        if (stream == null) { Log.Warning($"No sound: {SDL_GetError()}"); return; }
        SDL_ResumeAudioStreamDevice(stream);
        App.Paused += Hold;
    }

    /// Asked first, as the system's library writes a page of complaints where there is none.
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
        return Open();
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

    public void Dispose()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        self.Free();
    }
}
