namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>The first digit of a frame.</summary>
public enum TransportType { Unknown = -1, Open = 0, Close = 1, Ping = 2, Pong = 3, Message = 4 }
