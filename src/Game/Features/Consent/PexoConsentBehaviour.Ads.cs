using KestromPlatform.Ump;

namespace KestromModule.PexoConsent;

// What ads may know of the player: the form of whoever asks for it.
public sealed partial class PexoConsentBehaviour
{
    const string GdprRejected = "PEXOCONSENT_IS_GDPR_REJECTED";

    /// <summary>Once they have refused, the phone's question is never asked: it would be the same one again.</summary>
    static bool IsGdprRejected
    {
        get => PrefsHelper.GetBool(GdprRejected);
        set
        {
            PrefsHelper.SetBool(GdprRejected, value);
            SettingsStore.Save();
        }
    }

    public async Task BeginCmp()
    {
        using var locked = new ScreenLock();
        TakeAnswer(nameof(BeginCmp), await UmpHelper.ShowConsent());
    }

    /// <summary>The form again, for who changes their mind.</summary>
    public async Task ShowOptOutAdsSetting(Action? callback)
    {
        using var locked = new ScreenLock();
        TakeAnswer(nameof(ShowOptOutAdsSetting), await UmpHelper.ShowConsentAgain());
        callback?.Invoke();
    }

    static void TakeAnswer(string step, UmpResult answer)
    {
        var status = answer.status;
        switch (status)
        {
            case UmpStatusType.Agreed or UmpStatusType.Rejected:
                Pexmora.Platform.IsTargetingAdsAgreed = status == UmpStatusType.Agreed;
                if (status == UmpStatusType.Rejected) IsGdprRejected = true;
                break;
            case UmpStatusType.NoInstance or UmpStatusType.UpdateError or UmpStatusType.ShowError:
                Debugger.Log($"{step} :: {status} : {answer.message}");
                break;
            case UmpStatusType.NotRequired or UmpStatusType.Obtained:
                Debugger.Log($"{step} :: {status}");
                break;
            default:
                Debugger.Log($"{step} :: result type {status} is not supported type");
                break;
        }
    }
}
