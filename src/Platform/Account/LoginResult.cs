namespace KestromPlatform.Thessil;

/// How a log-in ended.
public enum LoginResult { Success = 0, SuccessWithResolveDuplicateLogin = 1, NotSupportedSocial = 2, NativeLoginFail = 3, KestromLoginFail = 4 }
