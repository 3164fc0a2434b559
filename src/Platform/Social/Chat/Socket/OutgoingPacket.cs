namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// A frame of text, and the frames of bytes that follow it.
public readonly record struct OutgoingPacket(string Payload, IReadOnlyList<byte[]> Attachments);
