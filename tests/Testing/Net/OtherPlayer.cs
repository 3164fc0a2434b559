using System.Text;
using System.Text.Json;
using Xunit;

namespace Fennoway.Testing;

/// Somebody who plays on the same services, told by the test what to ask them.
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

    /// What the service answers, which is always status 200.
    public JsonElement Ask(string path, string body = "") => Ask(path, Encoding.UTF8.GetBytes(body));

    public JsonElement Ask(string path, byte[] body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, services.Url + path) { Content = new ByteArrayContent(body) };
        if (Session != "") request.Headers.Add("apikey", Session);
        using var answer = Client.Send(request);
        Assert.Equal(200, (int)answer.StatusCode);
        return JsonDocument.Parse(answer.Content.ReadAsStream()).RootElement;
    }

    /// Why it was refused; empty when it was not.
    public string Refusal(string path, string body)
    {
        var answer = Ask(path, body);
        return answer.Text("result") == "success" ? "" : answer.Text("reason");
    }

    /// Joins the team's chat.
    public OtherPlayersChat Chat() => new(services, this);
}
