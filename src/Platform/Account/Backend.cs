/*
 * Sends the account service's questions as web requests and reads the answers into typed records.
 * All calls share one ServiceLine, made at first use and kept in the run's State together with the
 * two root addresses. Logging in and handling ids go to one address, social links to the other.
 */
using KestromModule.SimpleJsonBase;
using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Thessil;

/// <summary>What the account service can be asked. None stands for no good answer.</summary>
public static class Backend
{
    sealed class State
    {
        public ServiceLine? Line;
        public string? LoginApiRootUrl, SocialApiRootUrl;
    }

    static State My => Run.Get<State>();

    // The first question settles where the service is, for the whole run.
    static ServiceLine Line => My.Line ??= new ServiceLine("Thessil :: Backend", ThessilConfig.TimeOutSec);
    /// <summary>
    /// A missing setting is stored as text that isn't null, so it counts as settled, too, and isn't
    /// looked up again.
    /// </summary>
    static string LoginApiRootUrl => My.LoginApiRootUrl ??= ThessilConfig.LoginUrl ?? "";
    static string SocialApiRootUrl => My.SocialApiRootUrl ??= ThessilConfig.SocialUrl ?? "";

    public static Task<CreateIdResponse?> CreateId() => Line.AskAsync<CreateIdResponse>(LoginApiRootUrl + "/CreateId");

    public static Task<LoginResponse?> Login(LoginParam param) =>
        Line.AskAsync<LoginResponse>(LoginApiRootUrl + "/Login", SimpleJsonConverter.Serialize(param));

    /// <summary>
    /// Only the key says whose id is to go, as there is no body.
    /// </summary>
    public static Task<DeleteIdResponse?> DeleteId(string? apiKey) =>
        Line.AskAsync<DeleteIdResponse>(LoginApiRootUrl + "/DeleteId", body: null, apiKey);

    public static Task<GetSocialIdResponse?> GetSocialId(string? apiKey, GetSocialIdParam param) => AskSocial<GetSocialIdResponse>("/GetSocialId", apiKey, param);
    public static Task<LinkSocialIdResponse?> LinkSocialId(string? apiKey, LinkSocialIdParam param) => AskSocial<LinkSocialIdResponse>("/LinkSocialId", apiKey, param);
    public static Task<UnlinkSocialIdResponse?> UnlinkSocialId(string? apiKey, UnlinkSocialIdParam param) => AskSocial<UnlinkSocialIdResponse>("/UnlinkSocialId", apiKey, param);

    /// <summary>
    /// The social questions differ just in path and types; each sends its parameters as JSON along
    /// with the player's key.
    /// </summary>
    static Task<T?> AskSocial<T>(string path, string? apiKey, object param) where T : class =>
        Line.AskAsync<T>(SocialApiRootUrl + path, SimpleJsonConverter.Serialize(param), apiKey);
}
