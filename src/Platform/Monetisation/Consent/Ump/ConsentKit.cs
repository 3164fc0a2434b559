using KestromPlatform.Cmp;
using KestromPlatform.Core;
using Pexmora.Native;

namespace KestromPlatform.Ump;

/// <summary>Stands in for the kit of a company that asks for consent to ads. It asks in a form that the game draws, and leaves the answer on the
/// device where all ads look for it. Each call answers what went wrong, or nothing.</summary>
public sealed class ConsentKit
{
    public static ConsentKit Shared => Run.Get<ConsentKit>();

    /// <summary>What is to go wrong from now on.</summary>
    public string? UpdateError { get; set; }
    public string? LoadError { get; set; }
    public string? ShowError { get; set; }

    public ConsentStatus Status { get; private set; }

    /// <summary>Finds out whether this player has to be asked.</summary>
    public Task<string?> UpdateAsync()
    {
        if (UpdateError == null) Status = FindStatus();
        return Task.FromResult(UpdateError);
    }

    public Task<string?> LoadFormAsync() => Task.FromResult(LoadError);

    /// <summary>Ends when the player has answered.</summary>
    public async Task<string?> ShowFormAsync()
    {
        if (ShowError != null) return ShowError;
        ConsentRecord.Store(await Run.Get<DeviceWindows>().AskForConsent());
        Status = ConsentStatus.Obtained;
        return null;
    }

    static ConsentStatus FindStatus() =>
        !ApplicationUtil.IsRuntimeAndroid || !Platform.IsNeedTargetingAdsAgree() ? ConsentStatus.NotRequired
            : CMPDataAccess.GetGDPRApplicability() >= 0 ? ConsentStatus.Obtained
            : ConsentStatus.Required;
}
