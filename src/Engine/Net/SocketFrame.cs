namespace Fennoway.Engine;

/// <summary>One message over a socket: text or bytes.</summary>
public readonly record struct SocketFrame(string? Text, byte[]? Bytes = null);
