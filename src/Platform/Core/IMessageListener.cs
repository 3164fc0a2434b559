namespace Pexmora;

/// <summary>A component that hears what `Platform.BroadcastMessage` tells the scenes.</summary>
public interface IMessageListener
{
    void OnMessage(string msg, object? param);
}
