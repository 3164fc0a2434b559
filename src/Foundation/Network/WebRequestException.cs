namespace KestromModule.Network;

/// An awaited request was stopped.
public sealed class WebRequestException(string message) : Exception(message);
