using KestromModule.SimpleJsonBase;
using KestromPlatform.KelvarConfig;

namespace KestromPlatform.CommonDB;

/// <summary>What the store of the players' values can be asked. None stands for no good answer.</summary>
public static class Backend
{
    sealed class State
    {
        public ServiceLine? Line;
        public string? ApiRootUrl;
    }

    static State My => Run.Get<State>();

    // The first question settles where the service is, for the whole run.
    static ServiceLine Line => My.Line ??= new ServiceLine("CommonDB :: Backend", CommonDBConfig.TimeOutSec);
    static string ApiRootUrl => My.ApiRootUrl ??= CommonDBConfig.Url ?? "";

    public static Task<CreateResponse?> Create(string? apiKey) => Line.AskAsync<CreateResponse>(ApiRootUrl + "/Create", body: null, apiKey);
    public static Task<ReadResponse?> Read(string? apiKey) => Line.AskAsync<ReadResponse>(ApiRootUrl + "/Read", body: null, apiKey);

    public static Task<UpdateResponse?> Update(string? apiKey, UpdateRequest request) =>
        Line.AskAsync<UpdateResponse>(ApiRootUrl + "/Update", SimpleJsonConverter.Serialize(request), apiKey);

    public static Task<ReplaceResponse?> Replace(string? apiKey, ReplaceRequest request) =>
        Line.AskAsync<ReplaceResponse>(ApiRootUrl + "/Replace", SimpleJsonConverter.Serialize(request), apiKey);
}
