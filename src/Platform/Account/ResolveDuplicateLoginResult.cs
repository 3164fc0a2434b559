namespace KestromPlatform.Thessil;

/// <summary>Which account goes on: that of this device, or the one that the social account belongs to.</summary>
public enum ResolveDuplicateLoginResult { SelectClient = 0, SelectServer = 1, Error = 2 }
