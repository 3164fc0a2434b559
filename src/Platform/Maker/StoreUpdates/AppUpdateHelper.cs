namespace KestromModule.StoreUpdateGoogleStore;

/// <summary>What the app store says of newer versions. It is asked until it has answered once.</summary>
public static class AppUpdateHelper
{
    sealed class State { public int? AppUpdateInfo; }

    /// <summary>The code of the version that the store has.</summary>
    public static int? AppUpdateInfo { get => Run.Get<State>().AppUpdateInfo; private set => Run.Get<State>().AppUpdateInfo = value; }
    public static bool IsInitialized => AppUpdateInfo != null;

    public static async Task InitializeAsync(CancellationToken cancel)
    {
        Debugger.Verbose("AppUpdateHelper.InitializeAsync");
        try
        {
            AppUpdateInfo = await StoreUpdates.AskVersionCodeAsync().WaitAsync(cancel);
            if (IsInitialized) Debugger.Verbose($"AppUpdateHelper Result: {AppUpdateInfo}");
            else Debugger.Error("AppUpdateHelper.InitializeAsync Failed!");
        }
        catch (Exception e)
        {
            Debugger.Error($"AppUpdateHelper.InitializeAsync Failed! {e.Message}");
        }
    }

    /// <summary>The store's own screen. Only an immediate update has to succeed.</summary>
    public static async Task StartUpdate(StoreUpdateKind kind)
    {
        Debugger.Verbose("AppUpdateHelper.StartUpdate");
        try
        {
            await StoreUpdates.ShowAsync(kind);
        }
        catch (Exception e)
        {
            Debugger.Error("StartUpdate throw Exception! Please check! " + e.Message);
            if (kind == StoreUpdateKind.Immediate) throw;
        }
        Debugger.Verbose("AppUpdateHelper.StartUpdate Finished");
    }
}
