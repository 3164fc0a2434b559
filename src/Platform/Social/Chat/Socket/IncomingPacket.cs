namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>What the server says, with its arguments as the event's handler takes them.</summary>
public sealed class IncomingPacket(TransportType transport, PacketType type, string space, int id)
{
    public TransportType Transport => transport;
    public PacketType Type => type;
    public string Namespace => space;
    /// <summary>-1 when the server wants no acknowledgement.</summary>
    public int Id => id;
    public string? EventName { get; set; }
    /// <summary>Frames of bytes that belong to it.</summary>
    public int AttachmentCount { get; set; }
    public List<byte[]> Attachments { get; } = [];

    /// <summary>The only argument, or the text from which the arguments are still to be read.</summary>
    public object? DecodedArg { get; set; }
    /// <summary>Where there are several.</summary>
    public object?[]? DecodedArgs { get; set; }

    public object?[] Arguments => DecodedArgs ?? (DecodedArg == null ? [] : [DecodedArg]);
}
