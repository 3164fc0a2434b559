namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>The second digit of a frame. What only keeps the line alive has none.</summary>
public enum PacketType
{
    None = -1, Connect = 0, Disconnect = 1, Event = 2, Acknowledgement = 3, Error = 4, BinaryEvent = 5, BinaryAcknowledgement = 6,
}
