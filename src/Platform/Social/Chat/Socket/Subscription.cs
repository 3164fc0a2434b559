namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// Who hears an event, and what it takes.
public sealed record Subscription(Type[] ParameterTypes, Action<object?[]> Handler);
