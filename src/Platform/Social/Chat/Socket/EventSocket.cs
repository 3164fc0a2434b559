namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>The named events of one namespace of a server.</summary>
public sealed class EventSocket(SocketManager manager, string space = EventSocket.DefaultNamespace)
{
    public const string DefaultNamespace = "/", Connect = "connect", Disconnect = "disconnect", Error = "error";

    readonly Dictionary<string, Subscription> subscriptions = [];

    public SocketManager Manager => manager;
    public string Namespace => space;

    public void On(string eventName, Action handler) => On(eventName, [], _ => handler());

    /// <summary>An event whose argument could not be read brings an empty one.</summary>
    public void On<T>(string eventName, Action<T?> handler) => On(eventName, [typeof(T)], args => handler(args is [T given, ..] ? given : default));

    public void On(string eventName, Type[] parameters, Action<object?[]> handler) => subscriptions[eventName] = new(parameters, handler);

    public Subscription? Find(string? eventName) => eventName == null ? null : subscriptions.GetValueOrDefault(eventName);

    /// <summary>One event with one argument. The server acknowledges nothing.</summary>
    public void Emit(string eventName, object? argument) =>
        manager.Send(manager.Parser.CreateOutgoing(this, PacketType.Event, -1, eventName, argument));

    /// <summary>Whoever fails to hear it is told of, and the line goes on.</summary>
    internal void Tell(string? eventName, params object?[] args)
    {
        try { Find(eventName)?.Handler(args); }
        catch (Exception e) { Log.Exception(e); }
    }
}
