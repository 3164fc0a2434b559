namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>Who hears an event, and what it takes.</summary>
public sealed record Subscription(Type[] ParameterTypes, Action<object?[]> Handler);
