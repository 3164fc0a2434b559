using KestromPlatform.DeepLink;

namespace Fennoway.Tests.Platform;

public class DeepLinkTests
{
    [Theory]
    [InlineData("game-pexoedu://reward?level=7&mode=a+b%26c&mode=d&word", "reward level=7 mode=a b&c,d")]
    [InlineData("game-pexoedu://?level=3", " level=3")]
    [InlineData("game-pexoedu://reward", "reward")]
    [InlineData("alpha-pexoedu://reward?level=7", null)]
    [InlineData("", null)]
    public void Only_links_of_its_own_are_heard(string link, string? heard)
    {
        using var app = new TestHost();
        Device.Info = Device.Info with { LaunchUrl = link };
        string? told = null;
        Assert.Equal(heard != null, DeepLinkReceiver.CallIfActivated(
            (host, query) => told = string.Join(' ', [host, .. query.Select(pair => $"{pair.Key}={pair.Value}")])));
        Assert.Equal(heard, told);
    }

    [Fact]
    public void What_is_sent_to_another_app_arrives_there()
    {
        using var app = new TestHost();
        var opened = "";
        Browser.Connect(url => opened = url);
        DeepLinkCaller.OpenApp("game", new Dictionary<string, string> { ["level"] = "5", ["mode"] = "a b&c=ü" });
        Device.Info = Device.Info with { LaunchUrl = opened };
        var mode = "";
        Assert.True(DeepLinkReceiver.CallIfActivated((_, query) => mode = query["mode"]));
        Assert.Equal(("a b&c=ü", true), (mode, opened.StartsWith("game-pexoedu://")));
    }
}
