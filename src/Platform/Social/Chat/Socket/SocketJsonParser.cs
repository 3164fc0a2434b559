/*
 * Reads the frames of a line one by one. Parse moves an index past each part of the text, and what
 * is left is the payload, which Decode turns into a name and arguments. A packet that announces
 * bytes is held back in PacketWithAttachment until the Parse for bytes has added the last of them.
 * The parser therefore has a state, and frames must be given to it in the order in which they
 * came.
 */
using System.Globalization;
using System.Text.Json;

namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>Frames to packets and back. A frame is a digit of the transport, one of the packet, what belongs to it, and JSON:
/// `42["chat",{…}]` is an event, `451-["x",{"_placeholder":true,"num":0}]` one that a frame of bytes follows.</summary>
public sealed partial class SocketJsonParser(JsonSerializerOptions? settings = null)
{
    readonly JsonSerializerOptions? _settings = settings;

    /// <summary>Still waits for its bytes.</summary>
    IncomingPacket? PacketWithAttachment;

    /// <summary>None while bytes are still to come.</summary>
    public IncomingPacket? Parse(SocketManager manager, SocketFrame frame) =>
        frame.Text is { } text ? Parse(manager, text) : Parse(manager, frame.Bytes!);

    /// <summary>
    /// For `451-/a,7["x"]` the index goes from 2 to 4 after the count, to 7 after the namespace
    /// "/a" and to 8 after the id 7; the payload is `["x"]`.
    /// </summary>
    public IncomingPacket? Parse(SocketManager manager, string frame)
    {
        var (type, at) = (PacketType.None, 1);
        // Without a second digit the type stays None and the payload starts at 1: `2` has an empty
        // one, `0{…}` the whole object.
        if (frame.Length > 1 && ToInt(frame[1]) is >= 0 and var digit) (type, at) = ((PacketType)digit, 2);
        var attachments = type is PacketType.BinaryEvent or PacketType.BinaryAcknowledgement ? GetBinaryCount(frame, ref at) : 0;
        var space = at < frame.Length && frame[at] == '/' ? ReadTo(',', frame, ref at) : EventSocket.DefaultNamespace;
        var packet = new IncomingPacket((TransportType)ToInt(frame[0]), type, space, ReadId(frame, ref at)) { AttachmentCount = attachments };
        Decode(manager, packet, frame[at..]);
        if (attachments == 0) return packet;
        PacketWithAttachment = packet;
        return null;
    }

    public IncomingPacket? Parse(SocketManager manager, byte[] frame)
    {
        // Bytes for which no packet waits are dropped.
        if (PacketWithAttachment is not { } packet) return null;
        packet.Attachments.Add(frame);
        if (packet.Attachments.Count < packet.AttachmentCount) return null;
        PacketWithAttachment = null;
        return MergeAttachements(manager, packet);
    }

    /// <summary>Reads its arguments with the bytes in their places.</summary>
    public IncomingPacket MergeAttachements(SocketManager manager, IncomingPacket packet)
    {
        var payload = packet.DecodedArg as string ?? "";
        // The raw text must go, or Arguments would give it out as an argument when the reading
        // yields none.
        packet.DecodedArg = null;
        for (var i = 0; i < packet.Attachments.Count; i++)
        {
            var bytes = Convert.ToBase64String(packet.Attachments[i]);
            // The text is found only if the server writes the placeholder exactly as Write does.
            // The bytes 1, 2, 3 become "AQID", which ConvertTo turns back.
            payload = payload.Replace(Write(new Placeholder(num: i)), $"\"{bytes}\"", StringComparison.Ordinal);
        }
        Take(packet, ReadData(manager, packet, payload));
        return packet;
    }

    void Decode(SocketManager manager, IncomingPacket packet, string payload)
    {
        // A binary event goes on to ReadData for its name, while its text waits here for the
        // bytes.
        if (packet.Type == PacketType.None || packet.AttachmentCount > 0) packet.DecodedArg = payload;
        if (packet.Type is PacketType.None or PacketType.Disconnect or PacketType.BinaryAcknowledgement) return;
        if (packet.Type != PacketType.Connect || payload.Length > 0) Take(packet, ReadData(manager, packet, payload));
    }

    static void Take(IncomingPacket packet, (string? name, object?[]? args) read)
    {
        packet.EventName = read.name;
        // When no arguments were read, DecodedArg is left as it was, and so the text of a waiting
        // event outlives this call.
        if (read.args is [var only]) packet.DecodedArg = only;
        else packet.DecodedArgs = read.args;
    }

    static int ToInt(char ch) => char.IsAsciiDigit(ch) ? ch - '0' : -1;

    static int GetBinaryCount(string frame, ref int at) => int.Parse(ReadTo('-', frame, ref at), CultureInfo.InvariantCulture);

    static int ReadId(string frame, ref int at)
    {
        var from = at;
        while (at < frame.Length && char.IsAsciiDigit(frame[at])) at++;
        return at == from ? -1 : int.Parse(frame.AsSpan(from, at - from), CultureInfo.InvariantCulture);
    }

    /// <summary>Up to the sign, which is passed over, or to the end.</summary>
    static string ReadTo(char sign, string frame, ref int at)
    {
        var from = at;
        var to = frame.IndexOf(sign, from);
        // Without the sign the rest is taken and nothing is left for the payload: `41/a` gives
        // "/a".
        at = to < 0 ? frame.Length : to + 1;
        return to < 0 ? frame[from..] : frame[from..to];
    }
}
