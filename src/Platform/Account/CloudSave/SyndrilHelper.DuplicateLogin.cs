/*
 * Compares this device's game with that of the other account and holds the outcome until the
 * change of account is through. ResolveDuplicateLogin loads and asks, and parks the server's game
 * if it wins; SaveTempServerDataToClient writes it later, once the device is registered.
 * Separately, the log-in's completion event leaves its result in the state, where the sync after
 * the log-in takes it instead of asking again.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Syndril;

// Two accounts of one player: the saved games are compared, and the chosen one goes on.
public static partial class SyndrilHelper
{
    sealed partial class State
    {
        /// <summary>
        /// Error unless a completed resolution has left its result here.
        /// </summary>
        public ResolveDuplicateLoginResult tempResolveDuplicateLoginResult = ResolveDuplicateLoginResult.Error;
        /// <summary>The chosen saved game, until this device belongs to its account.</summary>
        public (Dictionary<string, DataObjectBase> Data, string? LastUpdatedAt)? tempServerDataObjects;
    }

    public static bool IsReadyToResolveDuplicateLogin()
    {
        Debugger.Assert(My.dataConflictResolver != null, "SyndrilHelper.IsReadyToResolveDuplicateLogin dataConflictResolver is null");
        return My.dataConflictResolver?.IsReadyToResolve == true;
    }

    public static async Task<ResolveDuplicateLoginResult> ResolveDuplicateLogin(
        string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey)
    {
        // Asks with the session key of the server's account, which need not be the one logged in
        // now.
        var loaded = await LoadDataIfNotEqual(serverSessionKey, LastUpdatedAt);
        // Nothing is saved there that could be lost.
        if (loaded?.result == "firstSync") return ResolveDuplicateLoginResult.SelectClient;
        if (loaded?.result != Success) return ResolveDuplicateLoginResult.Error;
        var (choice, serverData) = await AskWhichGoesOn(loaded);
        if (choice == ResolveDataConflictResult.SelectClient) return ResolveDuplicateLoginResult.SelectClient;
        // None, when the question could not be put, ends as Error too.
        if (choice != ResolveDataConflictResult.SelectServer) return ResolveDuplicateLoginResult.Error;
        // Only kept here, with its stamp; the local game doesn't change yet.
        My.tempServerDataObjects = (serverData, loaded.lastUpdatedAt);
        return ResolveDuplicateLoginResult.SelectServer;
    }

    public static void SaveTempServerDataToClient()
    {
        // The pattern doesn't match null, so nothing is written when no choice is waiting.
        if (My.tempServerDataObjects is var (data, lastUpdatedAt)) SaveToClient(data, lastUpdatedAt);
        else Debugger.Verbose("SaveToClient :: dataObjects is null");
        // Emptied so that a second call cannot write the same game over later progress.
        My.tempServerDataObjects = null;
    }

    static void OnCompleteResolveDuplicateLoginFromThessil(bool isSuccess, ResolveDuplicateLoginResult resolveResult) =>
        My.tempResolveDuplicateLoginResult = isSuccess ? resolveResult : ResolveDuplicateLoginResult.Error;

    /// <summary>Once.</summary>
    static ResolveDataConflictResult TakeDuplicateLoginResult()
    {
        var result = My.tempResolveDuplicateLoginResult;
        // Reset, so a later take without a new event gives Error, not the old choice.
        My.tempResolveDuplicateLoginResult = ResolveDuplicateLoginResult.Error;
        return result switch
        {
            ResolveDuplicateLoginResult.SelectClient => ResolveDataConflictResult.SelectClient,
            ResolveDuplicateLoginResult.SelectServer => ResolveDataConflictResult.SelectServer,
            _ => ResolveDataConflictResult.Error,
        };
    }
}
