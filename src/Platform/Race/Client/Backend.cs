/*
 * Sends the race service its questions over HTTP paths and gives back typed replies. Each public
 * method only pairs a path with a reply type; Ask joins the path to the root, serializes the
 * question and passes both to one ServiceLine with the caller's key. Root and line are made
 * together when first needed and kept in the run's State.
 */
using KestromPlatform.KelvarConfig;

namespace KestromPlatform.Ostrel;

/// <summary>The questions to the race service. Its address is that of the first question, for the whole run.</summary>
public static partial class Backend
{
    /// <summary>
    /// Null until the first question, which is what lets ??= below build the pair just once per
    /// State.
    /// </summary>
    sealed class State { public (string Root, ServiceLine Line)? Service; }

    /// <summary>
    /// A missing Url becomes "", which leaves the bare path as the address. A later change of Url
    /// or TimeOutSec has no effect on a pair already made.
    /// </summary>
    static (string Root, ServiceLine Line) Service =>
        Run.Get<State>().Service ??= (OstrelConfig.Url ?? "", new ServiceLine("Ostrel :: Backend", OstrelConfig.TimeOutSec));

    public static Task<RegisterResult?> Register(string? apiKey, RegisterParam param) => Ask<RegisterResult>("/Register", apiKey, param);
    public static Task<GetMyGroupResult?> GetMyGroup(string? apiKey, GetMyGroupParam param) => Ask<GetMyGroupResult>("/GetMyGroup", apiKey, param);
    public static Task<GetRankingsResult?> GetRankings(string? apiKey) => Ask<GetRankingsResult>("/GetRankings", apiKey);
    public static Task<SubmitResult?> Submit(string? apiKey, SubmitParam param) => Ask<SubmitResult>("/Submit", apiKey, param);
    public static Task<GetRewardResult?> GetReward(string? apiKey, GetRewardParam param) => Ask<GetRewardResult>("/GetReward", apiKey, param);
    public static Task<ConfirmResponse?> Confirm(string? apiKey, ConfirmRequest request) => Ask<ConfirmResponse>("/Confirm", apiKey, request);

    public static Task<ReceiveRewardResponse?> ReceiveReward(string? apiKey, ReceiveRewardRequest request) =>
        Ask<ReceiveRewardResponse>("/ReceiveReward", apiKey, request);

    public static Task<GetRankingDocumentsResult?> GetRankingDocuments(string? apiKey, GetRankingDocumentsParam param) =>
        Ask<GetRankingDocumentsResult>("/GetRankingDocuments", apiKey, param);

    public static Task<UpdateDeviceIdResponse?> UpdateDeviceId(string? apiKey, UpdateDeviceIdRequest request) =>
        Ask<UpdateDeviceIdResponse>("/UpdateDeviceId", apiKey, request);

    /// <summary>
    /// Without a question, as in GetRankings, null is passed on instead of the JSON text "null".
    /// The paths begin with a slash, so the root should not end with one.
    /// </summary>
    static Task<T?> Ask<T>(string path, string? apiKey, object? question = null) where T : Reply =>
        Service.Line.AskAsync<T>(Service.Root + path, question == null ? null : JsonConverter.Serialize(question), apiKey);
}
