namespace KestromPlatform.Diagnostics;

/// The outcome of an operation that fails without an exception.
public readonly record struct ErrorReason(bool isOk, string reason)
{
    public static readonly ErrorReason Ok = new(true, "");
}
