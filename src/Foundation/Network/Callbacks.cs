namespace KestromModule.Network;

public delegate void HeadCallback(WebRequestError error, IReadOnlyDictionary<string, string>? resp);
public delegate void GetCallback(WebRequestError error, string? resp);
public delegate void PostStringCallback(WebRequestError error, string? resp);
public delegate void PostBinaryCallback(WebRequestError error, byte[]? resp);
/// <summary>From 0 to 1.</summary>
public delegate void ProgressCallback(float progress);
