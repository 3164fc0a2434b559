using System.Text;
using KestromPlatform.Corvin;
using KestromPlatform.Corvin.Database.DromelServer;
using KestromPlatform.Corvin.Database.DromelServer.Parser;

namespace Fennoway.Tests.Platform;

public sealed class SocketJsonParserTests : IDisposable
{
    readonly TestHost app = new();
    readonly SocketJsonParser parser = new();
    readonly SocketManager manager;

    public SocketJsonParserTests() => manager = new SocketManager(new Uri("http://127.0.0.1:1/socket/"), parser, new SocketOptions());

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("2", TransportType.Ping, PacketType.None, "/", -1, "")]
    [InlineData("0{\"sid\":\"a\"}", TransportType.Open, PacketType.None, "/", -1, "{\"sid\":\"a\"}")]
    [InlineData("40", TransportType.Message, PacketType.Connect, "/", -1, null)]
    [InlineData("41/chat,", TransportType.Message, PacketType.Disconnect, "/chat", -1, null)]
    [InlineData("42/chat,12[\"a\"]", TransportType.Message, PacketType.Event, "/chat", 12, null)]
    [InlineData("4212[\"a\"]", TransportType.Message, PacketType.Event, "/", 12, null)]
    [InlineData("x", TransportType.Unknown, PacketType.None, "/", -1, "")]
    public void A_frame_is_taken_apart(string frame, TransportType transport, PacketType type, string space, int id, string? arg)
    {
        var packet = parser.Parse(manager, frame)!;
        Assert.Equal((transport, type, space, id, arg), (packet.Transport, packet.Type, packet.Namespace, packet.Id, packet.DecodedArg));
    }

    [Fact]
    public void An_event_brings_what_its_handler_takes()
    {
        manager.Socket.On("all", [typeof(EventSocket), typeof(ChatType), typeof(int?), typeof(string), typeof(List<HeartData>), typeof(bool)], _ => { });
        var packet = parser.Parse(manager, """42["all","normal",7,8,[{"_id":"1","senderName":"Ann","new":0}]]""")!;

        Assert.Equal("all", packet.EventName);
        Assert.Equal([manager.Socket, ChatType.Normal, 7, "8"], packet.Arguments[..4]);
        Assert.Equal([new HeartData("1", null, "Ann")], (List<HeartData>)packet.Arguments[4]!);
        Assert.Null(packet.Arguments[5]);
    }

    [Theory]
    [InlineData("""42["one",{"cid":[]}]""")]
    [InlineData("""42["one"]""")]
    [InlineData("""42["nobody",{"cid":"1"}]""")]
    public void An_event_that_cannot_be_read_comes_without_arguments(string frame)
    {
        manager.Socket.On<RequestInfoResponseData>("one", _ => { });
        Assert.Empty(parser.Parse(manager, frame)!.Arguments);
    }

    [Fact]
    public void Bytes_that_follow_an_event_take_their_places()
    {
        manager.Socket.On("text", [typeof(string), typeof(string)], _ => { });
        manager.Socket.On("bytes", [typeof(byte[])], _ => { });
        Assert.Null(parser.Parse(manager, [9]));

        Assert.Null(parser.Parse(manager, """452-["text",{"_placeholder":true,"num":1},{"_placeholder":true,"num":0}]"""));
        Assert.Null(parser.Parse(manager, [1]));
        Assert.Equal(["Ag==", "AQ=="], parser.Parse(manager, [2])!.Arguments);

        Assert.Null(parser.Parse(manager, """451-["bytes",{"_placeholder":true,"num":0}]"""));
        Assert.Equal(new byte[] { 1, 2 }, parser.Parse(manager, [1, 2])!.DecodedArg);
    }

    [Fact]
    public void An_answer_goes_to_who_asked_and_an_error_tells_itself()
    {
        manager.Socket.On("acknowledgement 3", [typeof(int)], _ => { });
        manager.Socket.On<SocketError>(EventSocket.Error, _ => { });
        Assert.Equal([5], parser.Parse(manager, "433[5]")!.Arguments);
        Assert.Equal([new SocketError(4, "no")], parser.Parse(manager, """44{"code":4,"message":"no"}""")!.Arguments);
        Assert.Equal([new SocketError(0, "no")], parser.Parse(manager, "44no")!.Arguments);
    }

    [Fact]
    public void What_is_said_has_the_protocols_form()
    {
        var chat = new EventSocket(manager, "/chat");
        string Of(EventSocket socket, PacketType type, int id, string? name, params object?[]? args) =>
            parser.CreateOutgoing(socket, type, id, name, args).Payload;

        Assert.Equal("""42["chatlog",{"teamId":"T"}]""", parser.CreateOutgoing(manager.Socket, PacketType.Event, -1, "chatlog", new ChatLogRequestData("T")).Payload);
        Assert.Equal("""42/chat,12["a"]""", Of(chat, PacketType.Event, 12, "a"));
        Assert.Equal("""42/chat,["a"]""", Of(chat, PacketType.Event, -1, "a", null));
        Assert.Equal("""42["a","한글 \"x\"",null]""", Of(manager.Socket, PacketType.Event, -1, "a", "한글 \"x\"", null));
        Assert.Equal("437[]", Of(manager.Socket, PacketType.Acknowledgement, 7, null));
        Assert.Equal("41", Of(manager.Socket, PacketType.Disconnect, -1, null));

        var withBytes = parser.CreateOutgoing(manager.Socket, PacketType.Event, -1, "a", new object[] { Encoding.ASCII.GetBytes("b"), "c" });
        Assert.Equal("""451-["a",{"_placeholder":true,"num":0},"c"]""", withBytes.Payload);
        Assert.Equal("b"u8.ToArray(), withBytes.Attachments.Single());
    }
}
