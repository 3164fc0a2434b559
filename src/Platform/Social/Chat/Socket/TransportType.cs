namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// The first digit of a frame.
public enum TransportType { Unknown = -1, Open = 0, Close = 1, Ping = 2, Pong = 3, Message = 4 }
