using Facility = KestromPlatform.Diagnostics.Debugger;

namespace Fennoway.Tests.Game;

public class LogTests
{
    [Theory]
    [InlineData("en-US", false, true)]
    [InlineData("de-DE", false, false)]
    [InlineData("de-DE", true, true)]
    public void Lines_leave_the_device_with_consent_only_and_a_listener_may_write_its_own(string locale, bool isAgreed, bool leaves)
    {
        using var app = new TestHost();
        Device.Info = Device.Info with { Locale = locale };
        app.Host.StartGame();
        Platform.IsTOSAgreed = isAgreed;
        List<string> heard = [];
        Facility.OnSendAllowedLog += (level, text) =>
        {
            heard.Add($"{level} {text.Split('|')[^1]}");
            Debugger.Verbose("about that line");
            Debugger.Warning("about that line");
        };
        Debugger.Verbose("quiet");
        Debugger.Warning("loud");
        Assert.Equal(leaves ? ["Verbose quiet", "Warning loud"] : [], heard);
    }
}
