/*
 * Builds the frames that go to the server. CreateOutgoing writes the digits, the count of
 * attachments, the namespace, the id and the JSON in the order in which Parse reads them. All
 * calls share one builder, cleared at the start of each, so they must not overlap.
 */
using System.Text;

namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

// What the game says.
public sealed partial class SocketJsonParser
{
    readonly StringBuilder builder = new();

    public OutgoingPacket CreateOutgoing(TransportType transport, string payload) => new($"{(int)transport}{payload}", []);

    public OutgoingPacket CreateOutgoing(EventSocket socket, PacketType type, int id, string? name, object? arg) =>
        CreateOutgoing(socket, type, id, name, arg == null ? null : new[] { arg });

    public OutgoingPacket CreateOutgoing(EventSocket socket, PacketType type, int id, string? name, object?[]? args)
    {
        // OfType keeps the order of the arguments, and CreatePlaceholders counts in that same
        // order, so num 0 stands for attachments[0]. Only arguments that are byte arrays
        // themselves are lifted out, not those inside an object.
        var attachments = type is PacketType.Event or PacketType.Acknowledgement ? args?.OfType<byte[]>().ToArray() ?? [] : [];
        if (attachments.Length > 0)
        {
            type = type == PacketType.Event ? PacketType.BinaryEvent : PacketType.BinaryAcknowledgement;
            args = CreatePlaceholders(args!);
        }
        builder.Clear().Append((int)TransportType.Message).Append((int)type);
        if (type is PacketType.BinaryEvent or PacketType.BinaryAcknowledgement) builder.Append(attachments.Length).Append('-');
        // The comma ends the namespace and is left out when nothing follows: `42/a,5["x"]` with an
        // id, `42/a,["x"]` without one, `41/a` for a disconnect.
        var isElsewhere = socket.Namespace != EventSocket.DefaultNamespace;
        if (isElsewhere) builder.Append(socket.Namespace).Append(id >= 0 ? "," : "");
        if (id >= 0) builder.Append(id);
        var payload = PayloadOf(type, name, args);
        if (isElsewhere && id < 0 && payload.Length > 0) builder.Append(',');
        return new OutgoingPacket(builder.Append(payload).ToString(), attachments);
    }

    string PayloadOf(PacketType type, string? name, object?[]? args)
    {
        switch (type)
        {
            case PacketType.Disconnect:
                return "";
            case PacketType.Connect or PacketType.Error:
                return args is [var told, ..] ? Write(told) : "";
            case PacketType.Acknowledgement or PacketType.BinaryAcknowledgement:
                return args is [var answer, ..] ? Write(answer) : "[]";
            default:
                var quoted = string.IsNullOrEmpty(name) ? "" : $"\"{name}\"";
                // The brackets of the written array are cut off so that the name can go first: 1
                // and "a" for event x become `["x",1,"a"]`.
                return args is { Length: > 0 } ? $"[{quoted},{Write(args)[1..^1]}]" : $"[{quoted}]";
        }
    }

    static object?[] CreatePlaceholders(object?[] args)
    {
        var count = 0;
        return [.. args.Select(arg => arg is byte[] ? new Placeholder(num: count++) : arg)];
    }
}
