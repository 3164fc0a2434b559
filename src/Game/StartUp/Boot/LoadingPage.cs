using System.Text.Json;
using KestromModule.PexoConsent;
using KestromPlatform.Thessil;
using Popups;
using Utility;

namespace Fennoway.Game;

/// <summary>The first thing that runs: asks for the player's consent, starts the services and leads into the main scene.</summary>
public sealed class LoadingPage : Component
{
    public LastingPicture Picture { get; set; } = null!;
    /// <summary>The logo, and how far the start has come.</summary>
    public Node Front { get; set; } = null!;

    /// <summary>Called once, before any scene.</summary>
    public static void SetThessilCallback() => ThessilHelper.OnSessionExpired += () => OnSessionExpired().Forget();

    protected override void WhenStarted() => OrFailAsync(StartAsync()).Forget();

    /// <summary>A game that cannot start would stay here for ever.</summary>
    static async Task OrFailAsync(Task start)
    {
        try
        {
            await start;
        }
        catch (Exception e)
        {
            // One damaged file needs no stack to be found.
            if (e is not JsonException) Log.Exception(e);
            App.Fail(e.Message);
        }
    }

    async Task StartAsync()
    {
        ConnectionStepLogHelper.SendSessionStart();
        // The director asks for it, when all else is ready.
        Platform.AutoPushPermission = false;
        ConnectionStepLogHelper.SendTosAgreeStart();
        await AskForTermsAsync();
        ConnectionStepLogHelper.SendTosAgreeEnd();
        await PexoConsentHelper.BeginCmpAsync();
        ConnectionStepLogHelper.SendCmpEnd();
        await PexoConsentHelper.BeginATTAsync();
        ConnectionStepLogHelper.SendAttEnd();
        // The last answer may have come on a thread of the device.
        TaskManager.ExecuteOnMainThread(() => OrFailAsync(StartProcessAsync()).Forget());
    }

    /// <summary>While a window asks, nothing loads, and it shows the logo itself.</summary>
    async Task AskForTermsAsync()
    {
        var answer = PexoConsentHelper.BeginAsync();
        Front.Active = answer.IsCompleted;
        try { await answer; }
        finally { Front.Active = true; }
    }

    async Task StartProcessAsync()
    {
        await InitializeAsync();
        await LoadMainScene();
    }

    static Task InitializeAsync() => Director.Instance.Initialize();

    async Task LoadMainScene()
    {
        var loading = Scene.LoadLater(Scenes.Play, held: true);
        while (loading.Progress < SceneLoading.Built) await Frame.Next();
        await Frame.Until(() => Director.IsDirectorInitialized);
        Picture.StayAsync().Forget();
        loading.IsHeld = false;
        ConnectionStepLogHelper.SendLoadComplete();
    }

    static async Task OnSessionExpired()
    {
        Debugger.Verbose("------ ThessilHelper :: SessionExpired !!!!!!!!!!!");
        await Frame.Until(() => !SettingPopup.IsDeletingAccount);
        // That of a deleted account is over by itself.
        if (!SettingPopup.IsAccountDeleted) await SessionExpiredHelper.Show();
    }
}
