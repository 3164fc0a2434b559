using System.IO.Compression;
using System.Text;
using System.Text.Json;
using Xunit;

namespace Fennoway.Testing;

/// <summary>Somebody who plays on the same services, told by the test what to ask them.</summary>
public sealed class OtherPlayer
{
    static readonly HttpClient Client = new(new SocketsHttpHandler { UseProxy = false });
    readonly RunningServices services;

    internal OtherPlayer(RunningServices services)
    {
        this.services = services;
        var created = Ask("/thessil/CreateId");
        (Id, Password, Session) = (created.Text("userId"), created.Text("password"), created.Text("session"));
    }

    public string Id { get; }
    public string Password { get; }
    public string Session { get; set; } = "";

    /// <summary>What the service answers, which is always status 200.</summary>
    public JsonElement Ask(string path, string body = "") => Ask(path, Encoding.UTF8.GetBytes(body));

    /// <summary>A form, packed as the game sends what is long.</summary>
    public JsonElement AskPacked(string path, string form)
    {
        using var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Fastest)) zip.Write(Encoding.UTF8.GetBytes(form));
        return Ask(path, packed.ToArray());
    }

    /// <summary>As the others, for whoever measures how long it takes.</summary>
    public void Load(string path, string body)
    {
        using var answer = Send(path, Encoding.UTF8.GetBytes(body));
        answer.Content.ReadAsStream().CopyTo(Stream.Null);
    }

    JsonElement Ask(string path, byte[] body)
    {
        using var answer = Send(path, body);
        return JsonDocument.Parse(answer.Content.ReadAsStream()).RootElement;
    }

    HttpResponseMessage Send(string path, byte[] body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, services.Url + path) { Content = new ByteArrayContent(body) };
        if (Session != "") request.Headers.Add("apikey", Session);
        var answer = Client.Send(request, HttpCompletionOption.ResponseHeadersRead);
        Assert.Equal(200, (int)answer.StatusCode);
        return answer;
    }

    /// <summary>Why it was refused; empty when it was not.</summary>
    public string Refusal(string path, string body)
    {
        var answer = Ask(path, body);
        return answer.Text("result") == "success" ? "" : answer.Text("reason");
    }

    /// <summary>Joins the team's chat.</summary>
    public OtherPlayersChat Chat() => new(services, this);
}
