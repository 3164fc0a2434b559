namespace KestromModule.Network;

/// <summary>An awaited request was stopped.</summary>
public sealed class WebRequestException(string message) : Exception(message);
