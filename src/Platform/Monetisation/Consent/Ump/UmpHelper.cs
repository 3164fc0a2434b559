namespace KestromPlatform.Ump;

/// <summary>The way to whoever asks for consent to ads.</summary>
public static class UmpHelper
{
    sealed class State { public IUmpConsent? umpConsent; }

    static readonly UmpResult nobody = new(UmpStatusType.NoInstance, "IUmpConsent impl does not exist");

    static IUmpConsent? umpConsent => Run.Get<State>().umpConsent;

    public static void SetUmpConsent(IUmpConsent consent)
    {
        Debugger.Assert(consent != null, "UmpHelper.SetUmpConsent consent is null");
        Run.Get<State>().umpConsent = consent;
    }

    public static Task<UmpResult> ShowConsent() => umpConsent?.Show() ?? Task.FromResult(nobody);
    public static Task<UmpResult> ShowConsentAgain() => umpConsent?.ShowAgain() ?? Task.FromResult(nobody);
}
