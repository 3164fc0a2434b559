/*
 * Fetches the ranked lists and friends, and sends the player's scores, each after
 * ThessilHelper.WaitReady has said yes. The fetches go through AskAsync, which turns a missing
 * log-in, no reply and a refusal alike into null, so callers need to test for null only. An upload
 * that was accepted marks the cached lists for fetching anew.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Lumeth;

// What is asked of the service, and only for a player who is logged in.
public static partial class LumethHelper
{
    public static Task<PlayersListResponse?> RequestPlayersList() => AskAsync(key => Backend.PlayersList(key, new(Country)));
    public static Task<PlayersFriendsResponse?> RequestPlayersFriends() => AskAsync(key => Backend.PlayersFriends(key, new([])));

    public static async Task<TeamsListResponse?> RequestTeamsList()
    {
        var answer = await AskAsync(key => Backend.TeamsList(key, new(Country)));
        // A failed request leaves the capacity last told in place.
        if (answer != null) TeamCapacity = answer.capacity;
        return answer;
    }

    /// <summary>A refusal is no answer.</summary>
    static async Task<T?> AskAsync<T>(Func<string?, Task<T?>> ask) where T : Response
    {
        if (!await ThessilHelper.WaitReady()) return null;
        // The key is read only after the wait and handed to the lambda, so a request never carries
        // one from before the log-in.
        return await ask(ThessilHelper.SessionKey) is { } answer && !answer.IsFailure() ? answer : null;
    }

    /// <summary>The metadata may be none. Nobody waits for it.</summary>
    public static void UploadPlayerData(string name, int score1, int score2, Dictionary<string, object?>? metaData) =>
        UploadAsync(name, score1, score2, metaData).Forget();

    static async Task UploadAsync(string name, int score1, int score2, Dictionary<string, object?>? metaData)
    {
        if (!await ThessilHelper.WaitReady()) return;
        Debugger.Assert(!string.IsNullOrEmpty(name), "Lumeth :: LumethHelper :: UploadPlayerData : name is NullOrEmpty");
        var answer = await Backend.PlayersUpdate(ThessilHelper.SessionKey, new(ThessilHelper.UserId, name, score1, score2, Country, metaData));
        Debugger.Verbose(answer == null ? "LumethHelper :: fail UploadPlayerData : response is null"
            : answer.IsFailure() ? "LumethHelper :: fail UploadPlayerData : result is failure / reason : " + answer.reason
            : "LumethHelper :: success UploadPlayerData");
        // With no answer the comparison is null, not false, so the lists are left alone then too.
        if (answer?.IsFailure() == false) UpdateCacheIfNeed();
    }
}
