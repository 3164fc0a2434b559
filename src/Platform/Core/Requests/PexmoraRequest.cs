using KestromModule.Network;

namespace Pexmora;

/// <summary>Asks the maker's servers so that nobody on the way can read question or answer.</summary>
public static class PexmoraRequest
{
    const float TimeOut = 15;

    /// <summary>The address ends where the question belongs: "…?data=". Whatever goes wrong, the answer is empty.</summary>
    public static async Task<string> GetAsync(string url, IReadOnlyDictionary<string, string> parameter)
    {
        Debugger.Verbose("PexmoraRequest.Get url : " + url);
        Platform.AssertText(url, "PexmoraRequest.GetAsync url instance is null or empty");
        try
        {
            var (error, answer) = await WebRequestHelper.Get(url + GetParameter(parameter), TimeOut);
            if (string.IsNullOrEmpty(error.text)) return DecryptResponse(answer ?? "");
            Debugger.Verbose("WaitForRequestGet: " + error.text);
        }
        catch (Exception e)
        {
            Debugger.Error("WaitForRequestGet. Exception : " + e.Message);
        }
        return "";
    }

    static string GetParameter(IReadOnlyDictionary<string, string> dictionary) =>
        dictionary.Count == 0 ? "" : Uri.EscapeDataString(Encryptor.Encrypt(string.Join('&', dictionary.Select(pair => $"{pair.Key}={pair.Value}"))));

    static string DecryptResponse(string responseText)
    {
        Platform.AssertText(responseText, "PexmoraRequest.DecryptResponse responseText is null or empty");
        try
        {
            var text = Encryptor.Decrypt(responseText);
            Debugger.Verbose("PexmoraRequest.decrypted : " + text);
            return text;
        }
        catch (Exception e)
        {
            Debugger.Error($"PexmoraRequest.decrypt Fail.. text : {responseText}, exception: {e.Message}");
            return "";
        }
    }
}
