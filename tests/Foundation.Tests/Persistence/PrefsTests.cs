using System.Globalization;
using CloningExtension;
using KestromModule.Core;
using KestromModule.Utility;
using KestromPlatform.Core;

namespace Fennoway.Tests.Foundation;

public sealed class PrefsTests : IDisposable
{
    sealed class Wallet(string owner)
    {
        readonly string owner = owner;
        readonly Dictionary<string, int> coins = new() { ["gold"] = 3 };
        public override string ToString() => $"{owner} {coins["gold"]}";
    }

    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Dates_are_kept_alike_on_every_device()
    {
        var before = CultureInfo.CurrentCulture;
        var date = new DateTime(2026, 12, 25, 13, 26, 10);
        try
        {
            CultureInfo.CurrentCulture = new CultureInfo("ar-SA");
            new DateTimePrefs("a", default).Set(date);
            PrefsUtil.SetDateTime("b", date);
        }
        finally { CultureInfo.CurrentCulture = before; }

        Assert.Equal("12/25/2026 13:26:10", SettingsStore.GetString("a"));
        Assert.Equal("2026-12-25 13:26:10", SettingsStore.GetString("b"));
        Assert.Equal(date, new DateTimePrefs("a", default).Get());
        Assert.Equal(date, PrefsUtil.GetDateTime("b"));
        Assert.Equal(default, PrefsUtil.GetDateTime("a", default));
        Assert.Contains("parse Error : 12/25/2026 13:26:10", Assert.Single(host.Failures));
    }

    [Fact]
    public void The_cache_holds_what_it_read_first()
    {
        Assert.Equal(5, PrefsCacher.GetInt("level", 5));
        new IntPrefs("level").Set(3);
        Assert.Equal(5, new CachedIntPrefs("level").Get(7));
        PrefsCacher.Clear();
        Assert.Equal(3, PrefsCacher.GetInt("level"));
    }

    [Fact]
    public void An_object_comes_back_with_its_private_fields()
    {
        PrefsSerializer.Save("wallet", new Wallet("Mia"));
        Assert.Equal("Mia 3", PrefsSerializer.Load<Wallet>("wallet")!.ToString());
    }
}
