using KestromModule.PexoSound;

namespace Fennoway.Tests.Foundation;

public sealed class PexoSoundTests : IDisposable
{
    readonly TestHost host = new();
    readonly PexoSound sound = new() { audioClips = ["bgm_main", "bgm_play", "line"] };

    public PexoSoundTests() => sound.Initialize();
    public void Dispose() => host.Dispose();

    string Heard => string.Join(" ", Speaker.Played.Where(voice => voice.IsPlaying && voice.Volume > 0).Select(voice => voice.Clip));

    [Fact]
    public void A_track_fades_into_another_and_plays_on_when_it_is_asked_for_again()
    {
        sound.PlayBGM("bgm_main");
        host.Step();
        Assert.Equal("bgm_main", Heard);

        sound.PlayBGM("bgm_main");
        host.Steps(60);
        Assert.Equal("bgm_main", Heard);
        Assert.Single(Speaker.Played);

        sound.PlayBGM("bgm_play");
        host.Steps(20);
        Assert.Equal("bgm_main", Heard);
        host.Steps(20);
        Assert.Equal("", Heard);
        host.Steps(20);
        Assert.Equal("bgm_play", Heard);

        sound.StopBGMAll();
        host.Steps(40);
        Assert.Equal("", Heard);
    }

    [Fact]
    public void Music_that_is_stopped_while_it_is_muted_is_not_heard_later()
    {
        sound.PlayBGM("bgm_main");
        host.Steps(60);
        sound.SetVolumeBGM(0);
        sound.StopBGM();
        host.Steps(60);
        Assert.DoesNotContain(Speaker.Played, voice => voice.IsPlaying);
    }

    [Fact]
    public void A_clip_sounds_as_often_at_once_as_it_may()
    {
        sound.SetMaxChannelForClip("line", 2);
        for (var i = 0; i < 3; i++) sound.Play("line");
        Assert.Equal("line line", Heard);
        Assert.Contains(host.Lines, line => line.Text.Contains("ChannelCount(2) for clip[line] exceeded"));
    }
}
