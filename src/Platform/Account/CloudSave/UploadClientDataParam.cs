namespace KestromPlatform.Syndril;

/// Names one item to send.
public sealed record UploadClientDataParam(string dataConverterKey, int index);
