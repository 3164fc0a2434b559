namespace KestromPlatform.Corvin.Database.DromelServer.Parser;

/// Stands in a text for bytes that travel beside it.
public sealed record Placeholder(bool _placeholder = true, int num = 0);
