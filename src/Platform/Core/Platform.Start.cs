/*
 * Brings the platform up by running its steps through AsyncUtility.RunActions, each with an equal
 * slice of the progress. Consent handlers hear the stored answers before InitBAAS is raised, and
 * the modules and the profile follow. The handlers of OnCompleteInitialize come last, so they can
 * rely on all of these.
 */
using System.Reflection;

namespace Pexmora;

// The start of the platform layer: six steps in a fixed order. One that fails ends it.
public static partial class Platform
{
    const float LongTask = 0.1f;

    public static async Task InitAsync(IProgress<float>? progress = null)
    {
        Func<IProgress<float>?, Task>[] steps =
            [PreventInvalidCalendarException, InitConsentAsync, InvokeInitBass, Module.InitAsync, Profile.Init, InvokeOnCompleteInitializeAsync];
        await AsyncUtility.RunActions("InitAsync", steps.Length, i =>
        {
            Debugger.Verbose($"RunActions: Platform.InitAsync Called: {NameOf(steps[i].Method)}");
            // With six steps, the second one at half reports (1 + 0.5) / 6 = 0.25 to the whole.
            return steps[i](progress.Part(i, steps.Length));
        }, LongTask);
        // Handlers of OnCompleteInitialize still read false, since they run inside the last step.
        My.IsInitialized = true;
    }

    /// <summary>Dates are written in one culture everywhere, so that no calendar has to be made ready.</summary>
    static Task PreventInvalidCalendarException(IProgress<float>? progress) => Done(progress);

    static async Task InitConsentAsync(IProgress<float>? progress)
    {
        Log.Plain($"Pexmora.GDPR.Promotion.GDPRAgreeAdvertisement::IsTOSAgreed: {IsTOSAgreed}");
        await InvokeOnChangeConsentAgreeAsync(CONSENT.TOS_Agreed, IsTOSAgreed, progress.Part(0, 2));
        // Elsewhere the handlers are told nothing about targeted ads during the start.
        if (IsNeedTargetingAdsAgree())
        {
            Log.Plain($"Pexmora.GDPR.Promotion.GDPRAgreeAdvertisement::IsTargetingAdsAgreed: {IsTargetingAdsAgreed}");
            await InvokeOnChangeConsentAgreeAsync(CONSENT.Targeting_Ads_Agreed, IsTargetingAdsAgreed, progress);
        }
        progress?.Report(1);
    }

    static Task InvokeInitBass(IProgress<float>? progress)
    {
        My.TellInit();
        return Done(progress);
    }

    static Task InvokeOnCompleteInitializeAsync(IProgress<float>? progress)
    {
        // A copy keeps count and indexes matched if a handler unsubscribes while another is
        // awaited.
        var handlers = My.CompleteInitialize.ToArray();
        return AsyncUtility.RunActions(nameof(InvokeOnCompleteInitializeAsync), handlers.Length, i =>
        {
            Debugger.Verbose($"RunActions: Platform.InvokeOnCompleteInitializeAsync: Called {i}: {NameOf(handlers[i].Method)}");
            return handlers[i](progress.Part(i, handlers.Length));
        }, LongTask);
    }

    static Task Done(IProgress<float>? progress)
    {
        progress?.Report(1);
        return Task.CompletedTask;
    }

    static string NameOf(MethodInfo method) => $"{method.DeclaringType?.Name}.{method.Name}";
}
