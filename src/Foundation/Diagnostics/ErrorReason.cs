namespace KestromPlatform.Diagnostics;

/// <summary>The outcome of an operation that fails without an exception.</summary>
public readonly record struct ErrorReason(bool isOk, string reason)
{
    public static readonly ErrorReason Ok = new(true, "");
}
