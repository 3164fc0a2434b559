/*
 * Runs one check: it asks for the running version, the store's version and the maker's suggestions
 * at the same time, then picks at most one suggestion. InitializeAsync needs both getters set
 * beforehand and gives up without them. Conclude stores the choice, ends the progress state, calls
 * those who wait and reports to analytics. If an exception gets as far as InitializeAsync,
 * IsProgressing stays true and the earlier suggestion remains.
 */
using KestromModule.ConfigurationSystem;
using KestromModule.Utility;
using KestromPlatform.AnalyticsBase;

namespace KestromModule.StoreUpdateBase;

// The check itself, and what is told of it.
public static partial class StoreUpdateChecker
{
    const string TimeoutConfigKey = "StoreupdateTimeoutSeconds", LastVersionKey = "storeupdate_lastversion";
    const float DefaultTimeoutSeconds = 3;

    /// <summary>One that breaks off leaves what was known before.</summary>
    public static async Task InitializeAsync()
    {
        My.IsProgressing = true;
        if (StoreVersionGetter == null) Debugger.Warning("StoreVersionGetter is null! Please check!");
        if (VersionSuggestionsGetter == null) Debugger.Warning("VersionSuggestionsGetter is null! Please check!");
        if (StoreVersionGetter is not { } store || VersionSuggestionsGetter is not { } maker)
        {
            My.IsProgressing = false;
            return;
        }
        using var end = new CancellationTokenSource();
        try
        {
            await Frame.Until(() => Device.Info.Reach != Reach.None);
            // The clock starts only once there is a network, so time spent offline doesn't count
            // against the limit.
            CancelAfterTimeOut(end).Forget();
            var (running, offered, wanted) = (LocalVersionGetter.Get(end.Token), store.Get(end.Token), maker.Get(end.Token));
            await Task.WhenAll(running, offered, wanted);
            Conclude(await running, await offered, await wanted);
        }
        catch (OperationCanceledException e)
        {
            Debugger.Verbose("StoreUpdateChecker Exception: " + e.Message);
        }
        catch (Exception e)
        {
            Debugger.Error($"StoreUpdateChecker Exception: {e}");
        }
        finally
        {
            // Ends the timer as well, which could otherwise wake later and cancel a source that is
            // already disposed.
            end.Cancel();
        }
    }

    static async Task CancelAfterTimeOut(CancellationTokenSource end)
    {
        // A missing, zero or negative setting gives 3 seconds, so 3000 milliseconds; 1.5 gives
        // 1500.
        var seconds = Configuration.Get(TimeoutConfigKey, -1f) is > 0 and var given ? given : DefaultTimeoutSeconds;
        await Frame.Delay((int)(seconds * 1000), end.Token);
        end.Cancel();
    }

    static void Conclude(KestromVersion running, KestromVersion offered, List<VersionSuggestion> wanted)
    {
        Debugger.Verbose($"StoreUpdateChecker.Initialize After: localVersion: {running}");
        Debugger.Verbose($"StoreUpdateChecker.Initialize After: storeVersion: {offered}");
        Debugger.Verbose("StoreUpdateChecker.Initialize After: request: " + string.Join(" | ", wanted));
        My.VersionSuggestion = Choose(running, offered, wanted);
        Debugger.Verbose($"StoreUpdateChecker.Initialize After: VersionSuggestion: {My.VersionSuggestion}");
        // The choice must be stored before this, because callers who wait for the end of progress
        // read it right away.
        My.IsProgressing = false;
        My.CheckCompleted?.Invoke(My.VersionSuggestion);
        Report(running, offered, My.VersionSuggestion ?? new VersionSuggestion());
    }

    /// <summary>Who tests may get versions that the store doesn't have yet.</summary>
    static VersionSuggestion? Choose(KestromVersion running, KestromVersion offered, List<VersionSuggestion> wanted)
    {
        if (Profile.IsEnableCheat) Debugger.Verbose("StoreUpdateChecker IsCheat!! Store version ignored.");
        // Urgency counts before novelty. With 10 running and 12 in the store, a suggestion of 11
        // at priority 5 beats 12 at priority 2, and 13 is dropped unless cheats are on.
        return wanted
            .Where(one => running < one.TargetVersion && (Profile.IsEnableCheat || one.TargetVersion <= offered))
            .OrderByDescending(one => one.UpdatePriority)
            .ThenByDescending(one => one.TargetVersion)
            .FirstOrDefault();
    }

    static void Report(KestromVersion running, KestromVersion offered, VersionSuggestion chosen)
    {
        AnalyticsHelper.LogEvent("storeupdate_custom", $"isNeeded : {IsNeedUpdate}", $"isTimeOut : {IsProgressing}", $"localVer : {running}",
            $"storeVer : {offered}", $"suggestVer : {chosen.TargetVersion}", $"suggestPriority : {chosen.UpdatePriority}", "suggestMsg : " + chosen.message);
        var version = Device.Info.AppVersion;
        // The key exists only if an earlier check chose a MustImmediately suggestion. Comparing
        // the version kept then with the running one tells whether the player did update; the key
        // is then deleted, so each such suggestion is reported once.
        if (SettingsStore.GetString(LastVersionKey, null) is { } before)
        {
            AnalyticsHelper.LogEvent("storeupdate_didupdated", version != before, version);
            SettingsStore.Delete(LastVersionKey);
        }
        if (chosen.UpdatePriority == UpdatePriority.MustImmediately) SettingsStore.SetString(LastVersionKey, version);
    }
}
