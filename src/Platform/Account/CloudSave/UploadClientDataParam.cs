namespace KestromPlatform.Syndril;

/// <summary>Names one item to send.</summary>
public sealed record UploadClientDataParam(string dataConverterKey, int index);
