namespace KestromPlatform.Thessil;

/// Which account goes on: that of this device, or the one that the social account belongs to.
public enum ResolveDuplicateLoginResult { SelectClient = 0, SelectServer = 1, Error = 2 }
