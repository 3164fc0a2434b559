namespace Fennoway.Tests.Engine;

public sealed class SpeakerTests
{
    [Fact]
    public void A_sound_plays_for_its_length_at_its_pitch()
    {
        using var host = new SoundHost();
        host.Write("tone", 44100, _ => 1);

        var voice = Speaker.Play("tone", pitch: 2);
        host.Step(0.4);
        Assert.True(voice.IsPlaying);
        Speaker.IsPaused = true;
        host.Step(5);
        Assert.True(voice.IsPlaying);
        Speaker.IsPaused = false;
        host.Step(0.2);

        Assert.False(voice.IsPlaying);
        Assert.Same(voice, Assert.Single(Speaker.Played));
    }

    [Fact]
    public void A_damaged_file_is_named_and_silent_and_whoever_plays_it_goes_on()
    {
        using var host = new SoundHost();
        File.WriteAllText(Resources.PathOf("sound/click.ogg"), "");
        Assert.False(Speaker.Play("click").IsPlaying);
        Assert.Contains("click.ogg is no Ogg file", host.Failures);
    }

    [Fact]
    public void A_loop_has_no_gap()
    {
        using var host = new SoundHost();
        host.Write("ramp", 100, i => i / 200f);
        var mixer = Speaker.Connect();
        Speaker.Play("ramp", loops: true);

        var heard = Hear(mixer, 1000);

        for (var i = 0; i < 1000; i++) Assert.Equal(i % 100 / 200f, heard[i], 3);
    }

    [Fact]
    public void Music_is_heard_that_began_before_there_was_a_device()
    {
        using var host = new SoundHost();
        host.Write("tone", 44100, _ => 1);
        Speaker.Play("tone", loops: true);
        host.Step();
        Hear(Speaker.Connect(), 10);
    }

    [Fact]
    public void Nothing_is_heard_while_the_window_is_minimised()
    {
        using var host = new SoundHost();
        host.Write("tone", 44100, _ => 1);
        Speaker.Play("tone", loops: true);
        var mixer = Speaker.Connect();
        Hear(mixer, 1);

        host.Host.Pause(true);
        Read(mixer, 4410); // it fades
        Assert.All(Read(mixer, 4410), sample => Assert.Equal(0, sample));
        host.Host.Pause(false);
        Hear(mixer, 1);
    }

    [Theory]
    [InlineData(0.4f, 2, 0.8f)]
    [InlineData(0.5f, 2, 0.952f)]
    [InlineData(0.9f, 3, 1)]
    public void Loud_sounds_together_are_bent_below_full_level_and_do_not_wrap_round(float level, int count, float heard)
    {
        using var host = new SoundHost();
        host.Write("loud", 2000, _ => level);
        var mixer = Speaker.Connect();
        for (var i = 0; i < count; i++) Speaker.Play("loud", loops: true);

        // On a busy machine they come one after another.
        Assert.True(SpinWait.SpinUntil(() => MathF.Abs(Hear(mixer, 2).Max() - heard) < 0.0005f, TimeSpan.FromSeconds(30)));
    }

    [Theory]
    [InlineData("bgm_play")]
    [InlineData("wrong")]
    public void Ogg_files_are_read_to_their_last_sample(string clip)
    {
        using var host = new TestHost();
        Resources.Folder = Path.Combine(AppContext.BaseDirectory, "assets");
        var mixer = Speaker.Connect();
        var voice = Speaker.Play(clip);
        var length = 0;
        Hear(mixer, 1);
        while (Read(mixer, 441).Any(s => s != 0)) length += 441;

        host.Step(length / 44100d - 0.1);
        Assert.True(voice.IsPlaying);
        host.Step(0.2);
        Assert.False(voice.IsPlaying);
    }

    /// <summary>The left channel from its first sound on; the file is opened beside the frames.</summary>
    static float[] Hear(Mixer mixer, int count)
    {
        float[] block = [];
        Assert.True(SpinWait.SpinUntil(() => (block = Read(mixer, count)).Any(s => s != 0), TimeSpan.FromSeconds(30)));
        return block;
    }

    static float[] Read(Mixer mixer, int count)
    {
        var block = new float[count * 2];
        mixer.Read(block);
        return [.. block.Where((_, i) => i % 2 == 0)];
    }

    /// <summary>Has sound files of the test's own.</summary>
    sealed class SoundHost : TestHost
    {
        readonly string folder = Directory.CreateTempSubdirectory().FullName;

        public SoundHost()
        {
            Directory.CreateDirectory(Path.Combine(folder, "sound"));
            Resources.Folder = folder;
        }

        public override void Dispose()
        {
            base.Dispose();
            Directory.Delete(folder, recursive: true);
        }

        public void Write(string name, int count, Func<int, float> sample)
        {
            using var file = new BinaryWriter(File.Create(Path.Combine(folder, "sound", name + ".wav")));
            file.Write("RIFF"u8);
            file.Write(36 + count * 2);
            file.Write("WAVEfmt "u8);
            file.Write(16);
            file.Write((short)1);
            file.Write((short)1);
            file.Write(44100);
            file.Write(88200);
            file.Write((short)2);
            file.Write((short)16);
            file.Write("data"u8);
            file.Write(count * 2);
            for (var i = 0; i < count; i++) file.Write((short)(sample(i) * short.MaxValue));
        }
    }
}
