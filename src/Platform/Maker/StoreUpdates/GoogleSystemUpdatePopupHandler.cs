/*
 * Opens the store's update screen for the suggestion that StoreUpdateChecker has chosen, so there
 * is nothing to show before a check has ended well. Show passes the priority of that suggestion to
 * ShowManually, which picks the kind of screen. A failure there ends in the log and does not reach
 * the caller.
 */
using System.Globalization;
using KestromModule.StoreUpdateBase;

namespace KestromModule.StoreUpdateGoogleStore;

/// <summary>The app store's own screen for updates, on phones that have it.</summary>
public sealed class GoogleSystemUpdatePopupHandler : ISystemUpdatePopupHandler
{
    const int FirstApiLevel = 21;
    const string LevelForTests = "AndroidAPILevel";

    public bool IsAvailable => (Profile.IsEnableCheat ? ReadLevelForTests() : NativeInterface.GetAndroidAPILevel()) >= FirstApiLevel;

    public Task Show() =>
        StoreUpdateChecker.GetVersionSuggestion() is { } suggestion ? ShowManually(suggestion.UpdatePriority) : Task.CompletedTask;

    public async Task ShowManually(UpdatePriority priority)
    {
        if (!StoreUpdateChecker.IsNeedUpdate) return;
        Debugger.Verbose($"GoogleSystemUpdatePopupHandler.ShowManually : {priority}");
        try
        {
            await AppUpdateHelper.StartUpdate(priority == UpdatePriority.MustImmediately ? StoreUpdateKind.Immediate : StoreUpdateKind.Flexible);
        }
        catch (Exception e)
        {
            Debugger.Error($"AppUpdateHelper.ShowManually Failed! {e.Message}");
        }
    }

    /// <summary>Who tests plays an older phone by a suggestion that says "AndroidAPILevel:19".</summary>
    static int ReadLevelForTests()
    {
        var message = StoreUpdateChecker.GetVersionSuggestion()?.message ?? "";
        // "AndroidAPILevel:19" gives 19, which is below 21, so the screen counts as unavailable. A
        // message without the prefix or a number gives 0, with the same outcome.
        return message.StartsWith(LevelForTests, StringComparison.Ordinal)
            && int.TryParse(message.Split(':')[^1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var level) ? level : 0;
    }
}
