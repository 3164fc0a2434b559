namespace KestromPlatform.Thessil;

/// <summary>How a log-in ended.</summary>
public enum LoginResult { Success = 0, SuccessWithResolveDuplicateLogin = 1, NotSupportedSocial = 2, NativeLoginFail = 3, KestromLoginFail = 4 }
