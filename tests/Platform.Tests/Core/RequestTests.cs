using System.Text;
using KestromModule.ConfigurationSystem;
using KestromModule.Network;

namespace Fennoway.Tests.Platform;

public sealed class RequestTests : IDisposable
{
    readonly TestHost app = new();
    readonly WebServer server = new();

    public void Dispose()
    {
        server.Dispose();
        app.Dispose();
    }

    [Fact]
    public void Headers_go_with_the_next_request_only()
    {
        Request.SetHeader("one", "1");
        Request.SetHeader("two", "2");
        Assert.Throws<ArgumentException>(() => Request.SetHeader("one", "3"));
        Request.PUT(server.Url, "PATCH", [1, 2]);
        app.Meanwhile(() => server.Calls.Length == 1);
        Request.POST(server.Url, new Dictionary<string, string> { ["a b"] = "c&d" });
        app.Meanwhile(() => server.Calls.Length == 2);

        var (first, second) = (server.Calls[0], server.Calls[1]);
        Assert.Equal(("PATCH", "1", "2", 2), (first.Method, first.Headers["one"], first.Headers["two"], first.Body.Length));
        Assert.Equal(("POST", false, "a+b=c%26d"), (second.Method, second.Headers.ContainsKey("one"), Encoding.UTF8.GetString(second.Body)));
    }

    [Fact]
    public void A_callback_hears_every_answer_and_no_failure()
    {
        List<string> heard = [];
        server.Answer("/gone", "not here", 404);
        Request.GET("http://127.0.0.1:1/", heard.Add);
        Request.GET(server.Url + "/gone", heard.Add);
        app.Meanwhile(() => heard.Count > 0 && app.Failures.Any());
        Assert.Equal(["not here"], heard);
    }

    [Fact]
    public void Who_awaits_gets_a_good_answer_or_an_error()
    {
        server.Answer("/good", "fine");
        server.Answer("/bad", "sorry", 500);
        Assert.Equal("fine", app.Receive(Request.PostAsync(server.Url + "/good", """{"a":1}""")));
        Assert.Equal("application/json", server.Calls.Single().Headers["Content-Type"]);
        Assert.Throws<WebRequestException>(() => app.Receive(Request.PostAsync(server.Url + "/bad", new Dictionary<string, string>())));
    }

    [Fact]
    public void Texts_are_encrypted_as_the_servers_read_them()
    {
        Configuration.Set(Encryptor.KeySetting, "d41b7e93d41b7e93");
        var (short_, full) = (Encryptor.Encrypt("protocolVer=3&vid=abc"), Encryptor.Encrypt("sixteen letters!"));
        Assert.Equal((32, 32), (Convert.FromBase64String(short_).Length, Convert.FromBase64String(full).Length));
        Assert.Equal(("protocolVer=3&vid=abc", "sixteen letters!"), (Encryptor.Decrypt(short_), Encryptor.Decrypt(full)));

        var key = Encoding.UTF8.GetBytes("d41b7e93d41b7e93");
        Assert.Equal(short_, KestromPlatform.Core.Security.Cipher.Encrypt("protocolVer=3&vid=abc", key, key));
        Assert.Equal("안녕 karts", Encryptor.Decrypt(KestromPlatform.Core.Security.Cipher.Encrypt("안녕 karts", key, key)));
    }

    [Fact]
    public void Without_a_key_the_answer_is_empty_and_nobody_is_asked()
    {
        Assert.Equal("", app.Receive(PexmoraRequest.GetAsync(server.Url + "?data=", new Dictionary<string, string> { ["a"] = "b" })));
        Assert.Empty(server.Calls);
    }
}
