namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>A frame of text, and the frames of bytes that follow it.</summary>
public readonly record struct OutgoingPacket(string Payload, IReadOnlyList<byte[]> Attachments);
