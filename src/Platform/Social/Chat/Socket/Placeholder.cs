namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// <summary>Stands in a text for bytes that travel beside it.</summary>
public sealed record Placeholder(bool _placeholder = true, int num = 0);
