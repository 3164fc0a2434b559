/*
 * Asks the service for saved games over two lines, one for short JSON questions and one for forms
 * that carry whole saved games. Both lines and the root address are made at first use and kept in
 * the run's State. Each question sends the player's key.
 */
using KestromModule.Network;
using KestromModule.SimpleJsonBase;
using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Syndril;

/// <summary>What the keeper of saved games can be asked. None stands for no good answer.</summary>
public static class Backend
{
    sealed class State
    {
        /// <summary>
        /// Two lines, because headers belong to the line: on a shared one the JSON questions would
        /// be labelled as packed forms, too.
        /// </summary>
        public ServiceLine? JsonLine, FormLine;
        public string? ApiRootUrl;
    }

    static State My => Run.Get<State>();

    // The first question settles where the service is, for the whole run.
    static string ApiRootUrl => My.ApiRootUrl ??= SyndrilConfig.Url ?? "";
    static ServiceLine JsonLine => My.JsonLine ??= NewLine();
    /// <summary>For whole saved games: they are packed.</summary>
    static ServiceLine FormLine => My.FormLine ??= NewFormLine();

    public static Task<LoadDataIfNotEqualResult?> LoadDataIfNotEqual(string? apiKey, LoadDataIfNotEqualParam param) =>
        JsonLine.AskAsync<LoadDataIfNotEqualResult>(ApiRootUrl + "/LoadDataIfNotEqual", SimpleJsonConverter.Serialize(param), apiKey);

    /// <summary>
    /// Goes out as a form and not as JSON, to match the content type that NewFormLine sets.
    /// </summary>
    public static Task<ReplaceDataIfNotEqualResult?> ReplaceDataIfNotEqual(string? apiKey, ReplaceDataIfNotEqualParam param) =>
        FormLine.AskAsync<ReplaceDataIfNotEqualResult>(ApiRootUrl + "/ReplaceDataIfNotEqual", param.ToUriString(), apiKey);

    public static Task<UpdateDataResult?> UpdateData(string? apiKey, UpdateDataParam param) =>
        FormLine.AskAsync<UpdateDataResult>(ApiRootUrl + "/UpdateData", param.ToUriString(), apiKey);

    public static Task<UpdateDeviceIdResult?> UpdateDeviceId(string? apiKey, UpdateDeviceIdParam param) =>
        JsonLine.AskAsync<UpdateDeviceIdResult>(ApiRootUrl + "/UpdateDeviceId", SimpleJsonConverter.Serialize(param), apiKey);

    static ServiceLine NewLine() => new("Syndril :: Backend", SyndrilConfig.TimeOutSec);

    /// <summary>
    /// The same name and timeout as the JSON line; only the headers differ.
    /// </summary>
    static ServiceLine NewFormLine()
    {
        var line = NewLine();
        line.Headers[WebRequestHelper.CONTENT_TYPE] = "application/x-www-form-urlencoded";
        line.Headers["Content-Encoding"] = "gzip";
        return line;
    }
}
