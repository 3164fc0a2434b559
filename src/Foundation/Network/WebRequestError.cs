namespace KestromModule.Network;

/// How a request ended. It was answered when both flags are false.
public readonly record struct WebRequestError(bool isNetworkError, bool isHttpError, string? text)
{
    internal WebRequestError(HttpTransfer www)
        : this(www.Failure != null, IsRefused(www), www.Failure ?? (IsRefused(www) ? $"HTTP {www.Status}" : null)) { }

    /// A helper's own ending, without an answer.
    internal static WebRequestError Ended(string text) => new(true, false, text);

    /// What still asks to go elsewhere is no answer either.
    static bool IsRefused(HttpTransfer www) => www.Failure == null && www.Status >= 300;
}
