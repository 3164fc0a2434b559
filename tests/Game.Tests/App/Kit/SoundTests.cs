namespace Fennoway.Tests.Game.App.Kit;

public sealed class SoundTests
{
    [Fact]
    public void Every_sound_has_its_file()
    {
        using var app = new TestApp();
        var missing = Enum.GetValues<SoundName>().Where(name => name != SoundName.None && !Speaker.Has(name.ToString()));
        Assert.Empty(missing);
    }
}
