/*
 * Fetches the suggested versions as JSON and keeps the first list that isn't empty for the life of
 * the object. Failed requests and unreadable answers are logged, and the caller then gets the list
 * held so far, which may be empty. An empty list isn't kept as an answer, so the next call asks
 * again.
 */
using System.Text.Json;
using KestromModule.ConfigurationSystem;
using KestromModule.Network;
using KestromModule.StoreUpdateBase;

namespace KestromModule.StoreUpdateKestromServer;

/// <summary>The versions that the maker's server suggests. Without an address in the settings there are none.</summary>
public sealed class KestromServerVersionSuggestionsGetter : IVersionSuggestionsGetter
{
    const string ApiUrl = "StoreUpdateUrl", TestServerUrl = "StoreUpdateTestUrl", UseTestServerKey = "UseStoreUpdateTestServer";

    List<VersionSuggestion> cache = [];

    public async Task<List<VersionSuggestion>> Get(CancellationToken cancel)
    {
        var root = Configuration.Get(Configuration.Get(UseTestServerKey, false) ? TestServerUrl : ApiUrl, "");
        if (cache.Count > 0 || root == "") return cache;
        // The last part of the app's id names the game: "com.maker.game" asks for "game".
        var url = $"{root}/api/storeupdate/{Device.Info.AppId.Split('.')[^1]}";
        Debugger.Verbose("KestromServer url : " + url);
        try
        {
            // The request has no time limit of its own; the caller's token has to end it.
            var (error, answer) = await WebRequestHelper.Get(url, float.PositiveInfinity, cancel);
            if (!string.IsNullOrEmpty(error.text)) Debugger.Error(error.text);
            else if (!string.IsNullOrWhiteSpace(answer)) cache = Read(answer);
        }
        catch (Exception e) when (e is OperationCanceledException or WebRequestException)
        {
            Debugger.Error(e.Message);
        }
        return cache;
    }

    List<VersionSuggestion> Read(string answer)
    {
        try
        {
            return Json.Read<List<VersionSuggestion>>(answer) ?? [];
        }
        catch (JsonException e)
        {
            Debugger.Error($"json 파싱에 실패했습니다 : {answer}\n{e.Message}");
            return cache;
        }
    }
}
