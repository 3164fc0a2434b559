using Record;

namespace Fennoway.Tests.Game;

public sealed class SoundTests
{
    [Fact]
    public void Every_sound_has_its_file()
    {
        using var app = new TestApp();
        var missing = Enum.GetValues<SoundName>().Where(name => name != SoundName.None && !Speaker.Has(name.ToString()));
        Assert.Empty(missing);
    }

    [Fact]
    public void The_same_effect_begins_once_in_a_twentieth_of_a_second()
    {
        using var app = new TestApp();
        int Playing() => Speaker.Played.Count(voice => voice.Clip == "button_click" && voice.IsPlaying);
        app.Step(1);
        SimpleSound.Play(SoundName.button_click);
        app.Step(0.01);
        SimpleSound.Play(SoundName.button_click);
        Assert.Equal(1, Playing());
        app.Step(0.04);
        SimpleSound.Play(SoundName.button_click);
        Assert.Equal(2, Playing());
    }

    [Fact]
    public void Music_is_remembered_while_it_is_off_and_fades_out_under_the_next()
    {
        using var app = new TestApp();
        string Music() => string.Join(" ", Speaker.Played.Where(voice => voice.IsPlaying).Select(voice => voice.Clip));
        PlayerInfo.EnableBgm = false;
        SimpleSound.PlayBGM(SoundName.bgm_play);
        Assert.Equal("", Music());

        PlayerInfo.EnableBgm = true;
        SimpleSound.PlayCurrentBGM();
        SimpleSound.PlayCurrentBGM();
        Assert.Equal("bgm_play", Music());

        SimpleSound.StopBGM(0.5f);
        SimpleSound.PlayBGM(SoundName.bgm_play);
        Assert.Equal("bgm_play bgm_play", Music());
        app.Steps(40);
        Assert.Equal("bgm_play", Music());
        SimpleSound.Stop(SoundName.bgm_play);
        Assert.Equal("", Music());
        Assert.Empty(app.Failures);
    }
}
