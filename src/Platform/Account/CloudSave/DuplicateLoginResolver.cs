/*
 * Settles a clash of two accounts by comparing their saved games in SyndrilHelper. Execute only
 * makes the choice; ProcessAfterResolve then carries it out, sending this device's game or writing
 * the server's game that Execute left in SyndrilHelper's state.
 */
using KestromPlatform.Thessil;

namespace KestromPlatform.Syndril;

/// <summary>Lets the saved games decide which of two accounts the player keeps.</summary>
public sealed class DuplicateLoginResolver : IDuplicateLoginResolver
{
    public int executeOrder => 100;
    public bool IsReadyToResolve => SyndrilHelper.IsReadyToResolveDuplicateLogin();

    public Task<ResolveDuplicateLoginResult> Execute(string? clientUserId, string? clientSessionKey, string? serverUserId, string? serverSessionKey) =>
        SyndrilHelper.ResolveDuplicateLogin(clientUserId, clientSessionKey, serverUserId, serverSessionKey);

    public async Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result)
    {
        // True skips the wait for the converters to be ready.
        if (result == ResolveDuplicateLoginResult.SelectClient) return await SyndrilHelper.ReplaceDataIfNotEqual(ignoreReadyToSync: true);
        // The device is registered before anything is written, so a refusal leaves the local game
        // untouched.
        if (result != ResolveDuplicateLoginResult.SelectServer || !await SyndrilHelper.RegisterDevice()) return false;
        SyndrilHelper.SaveTempServerDataToClient();
        return true;
    }
}
