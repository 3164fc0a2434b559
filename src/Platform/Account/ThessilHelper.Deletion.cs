using KestromPlatform.AnalyticsBase;
using KestromPlatform.AnalyticsVanth;
using KestromPlatform.Diagnostics;

namespace KestromPlatform.Thessil;

// The player takes their account away. What lies on this device is up to who asked for it.
public static partial class ThessilHelper
{
    const string Deleted = "deleted";

    sealed partial class State { public Action? CleanDevice; }

    /// <summary>For what is kept elsewhere, and goes with the account, too.</summary>
    public static event Action OnCleanDevice { add => My.CleanDevice += value; remove => My.CleanDevice -= value; }

    /// <summary>Nobody has answered: the account may be gone or not.</summary>
    public static readonly ErrorReason DeletionUnknown = new(false, "Nobody answers whether the account is deleted");

    public static async Task<ErrorReason> DeleteUser()
    {
        Debugger.Verbose($"ThessilHelper.DeleteUser type:{LoggedInType}");
        var result = await DeleteUserInternal(GetLoginBridge(LoggedInType));
        if (!result.isOk) AnalyticsHelper.LogAccountDeleteFailed(result.reason);
        return result;
    }

    public static async Task<ErrorReason> DeleteUserInternal(LoginBridge? bridge)
    {
        Debugger.Verbose("ThessilHelper.DeleteUserInternal");
        if (!IsReady) return Failed("Not Logined");
        try
        {
            if (bridge != null && !await LogInAgain(bridge)) return Failed("Login Failed");
            var deletion = await Backend.DeleteId(SessionKey);
            if (deletion == null) return await AskWhetherDeleted();
            if (deletion.result != Success) return Failed(deletion.reason ?? "");
            Debugger.Verbose($"ThessilHelper.DeleteUserAsync success. userid: {UserId}");
            return ErrorReason.Ok;
        }
        catch (Exception e)
        {
            Debugger.Error($"ThessilHelper.DeleteUser failed exception {e}.");
            return Failed(e.Message);
        }
    }

    /// <summary>The service may have heard of it, and only its answer got lost.</summary>
    static async Task<ErrorReason> AskWhetherDeleted() => (await Backend.Login(new LoginParam(Info?.userId, Info?.password)))?.result switch
    {
        Deleted => ErrorReason.Ok,
        Success => Failed("DeleteId response is null"),
        _ => DeletionUnknown,
    };

    /// <summary>Takes along what a deleted account has left on this device. Called before anything reads what is stored.</summary>
    public static void CleanDevice()
    {
        My.CleanDevice?.Invoke();
        AnalyticsVanthSender.DeleteQueue();
        SettingsStore.DeleteAll();
        SettingsStore.Save();
    }

    static ErrorReason Failed(string reason) => new(false, reason);

    /// <summary>An account from elsewhere has to agree.</summary>
    static Task<bool> LogInAgain(LoginBridge bridge)
    {
        Debugger.Verbose("ThessilHelper.DeleteUserInternal. Relogin");
        if (bridge.Type == LoginBridge.TYPE.APPLE) bridge.Reset();
        return LogIn(bridge);
    }
}
