using KestromModule.ConfigurationSystem;

namespace Fennoway.Tests.Foundation;

public sealed class ConfigurationTests : IDisposable
{
    readonly ConfigFolder files = new();

    public void Dispose() => files.Dispose();

    [Fact]
    public void Values_come_as_the_asked_kind()
    {
        files.Write(Configuration.FileName, """{ "seconds": 30, "text": "True", "two": 2, "half": 2.5, "list": [1], "yes": "yes" }""");
        Assert.Equal(30f, files.Host.Await(Configuration.GetAsync("seconds", -1f)));
        Assert.True(Configuration.Get("text", false));
        Assert.True(Configuration.Get("two", false));
        Assert.Equal(2, Configuration.Get("half", 0));
        Assert.Equal("30", Configuration.Get("seconds", ""));
        Assert.Equal(-1, Configuration.Get("list", -1));
        Assert.False(Configuration.Get("yes", false));
        Assert.Equal(9L, Configuration.Get("two", 9L));
    }

    [Fact]
    public void Without_a_file_the_first_default_stays()
    {
        Assert.True(Configuration.Get("autoLoadFontAsset", true));
        Assert.True(Configuration.Get("autoLoadFontAsset", false));
        Configuration.Set("autoLoadFontAsset", false);
        Assert.False(Configuration.Get("autoLoadFontAsset", true));
        Assert.Empty(files.Host.Failures);
    }

    [Fact]
    public void A_file_that_holds_no_table_is_told_with_every_use()
    {
        files.Write(Configuration.FileName, "[1]");
        Assert.ThrowsAny<Exception>(() => Configuration.Get("a", 1));
        Assert.ThrowsAny<Exception>(() => Configuration.Get("a", 1));
        Assert.Equal(["[1]을 json 역직렬화할 수 없습니다.", "[1]을 json 역직렬화할 수 없습니다."], files.Host.Failures);
    }
}
