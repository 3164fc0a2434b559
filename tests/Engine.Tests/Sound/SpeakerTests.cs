namespace Fennoway.Tests.Engine;

public sealed class SpeakerTests
{
    [Fact]
    public void Clips_are_found_by_name()
    {
        using var host = new Host(new HostOptions { Stepped = true });

        Assert.True(Speaker.Has("button_click"));
        Assert.False(Speaker.Has("no_such_clip"));
    }
}
