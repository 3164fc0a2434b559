namespace KestromModule.Network;

/// <summary>How a request ended. It was answered when both flags are false.</summary>
public readonly record struct WebRequestError(bool isNetworkError, bool isHttpError, string? text)
{
    internal WebRequestError(HttpTransfer www)
        : this(www.Failure != null, IsRefused(www), www.Failure ?? (IsRefused(www) ? $"HTTP {www.Status}" : null)) { }

    /// <summary>A helper's own ending, without an answer.</summary>
    internal static WebRequestError Ended(string text) => new(true, false, text);

    /// <summary>What still asks to go elsewhere is no answer either.</summary>
    static bool IsRefused(HttpTransfer www) => www.Failure == null && www.Status >= 300;
}
