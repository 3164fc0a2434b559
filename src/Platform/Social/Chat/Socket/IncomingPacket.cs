namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// What the server says, with its arguments as the event's handler takes them.
public sealed class IncomingPacket(TransportType transport, PacketType type, string space, int id)
{
    public TransportType Transport => transport;
    public PacketType Type => type;
    public string Namespace => space;
    /// -1 when the server wants no acknowledgement.
    public int Id => id;
    public string? EventName { get; set; }
    /// Frames of bytes that belong to it.
    public int AttachmentCount { get; set; }
    public List<byte[]> Attachments { get; } = [];

    /// The only argument, or the text from which the arguments are still to be read.
    public object? DecodedArg { get; set; }
    /// Where there are several.
    public object?[]? DecodedArgs { get; set; }

    public object?[] Arguments => DecodedArgs ?? (DecodedArg == null ? [] : [DecodedArg]);
}
