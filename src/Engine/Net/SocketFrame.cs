namespace Fennoway.Engine;

/// One message over a socket: text or bytes.
public readonly record struct SocketFrame(string? Text, byte[]? Bytes = null);
