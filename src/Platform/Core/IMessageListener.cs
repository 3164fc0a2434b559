namespace Pexmora;

/// A component that hears what `Platform.BroadcastMessage` tells the scenes.
public interface IMessageListener
{
    void OnMessage(string msg, object? param);
}
