using KestromModule.PexoConsent;
using KestromPlatform.AnalyticsBase;
using KestromPlatform.Diagnostics;
using KestromPlatform.Thessil;

namespace Popups;

// Deleting the account. The next start finds the mark and begins as on a new device.
public sealed partial class SettingPopup
{
    const string AccountDeleted = "ACCOUNT_DELETED";

    sealed class State { public bool IsDeletingAccount; }

    /// <summary>Whether it is deleted is not known yet.</summary>
    public static bool IsDeletingAccount { get => Run.Get<State>().IsDeletingAccount; private set => Run.Get<State>().IsDeletingAccount = value; }

    /// <summary>The game only says goodbye any more.</summary>
    public static bool IsAccountDeleted => SettingsStore.GetInt(AccountDeleted) != 0;

    public void OnClickDeleteAccount() => ShowDeleteAccountPopupAsync().Forget();

    public async Task ShowDeleteAccountPopupAsync()
    {
        if (!IsOnline)
        {
            await NoConnectionPopup.AskAsync();
            return;
        }
        // The smaller ones that follow would lie on it.
        Node.Active = false;
        try
        {
            if (await AccountDeletionHelper.Show()) await DeleteAccountAsync();
        }
        finally
        {
            Node.Active = !IsAccountDeleted;
        }
    }

    static async Task DeleteAccountAsync()
    {
        ErrorReason result;
        IsDeletingAccount = true;
        try
        {
            using (new ScreenMultiLock(enableCurtain: true)) result = await ProcessDeleteAccount();
        }
        finally
        {
            IsDeletingAccount = false;
        }
        if (result.isOk)
        {
            await AccountDeletionHelper.ShowCompleteAndQuitPopup();
            App.Quit();
        }
        else await AccountDeletionHelper.ShowFailPopup(result);
    }

    public static async Task<ErrorReason> ProcessDeleteAccount()
    {
        await ThessilHelper.ReconnectAsync();
        if (!ThessilHelper.IsReady) return new ErrorReason(false, "thessil not connected");
        var deleted = await ThessilHelper.DeleteUser();
        if (!deleted.isOk) return deleted;
        SettingsStore.SetInt(AccountDeleted, 1);
        SettingsStore.Save();
        // Whoever reads the reports must not be able to log in as the player.
        AnalyticsHelper.LogAccountDeleteSucceed(loginBridgeToken: "");
        return ErrorReason.Ok;
    }

    /// <summary>Before anything reads what is stored.</summary>
    public static void CheckAccountDeletion()
    {
        if (IsAccountDeleted) ThessilHelper.CleanDevice();
    }
}
