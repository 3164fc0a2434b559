namespace Pexmora.Promotion;

/// <summary>Hands the player's latest answer about their data to the mediation, whatever it was about.</summary>
public static class MaxGDPRConsentAgree
{
    sealed class State { public bool IsConsentSetted; }

    public static bool IsConsentSetted => Run.Get<State>().IsConsentSetted;

    public static void BeforeSceneLoad() => Platform.OnChangeConsentAgree += (_, isAgreed) => SetConsent(isAgreed);

    public static void SetConsent(bool isAgreed)
    {
        AdKit.HasUserConsent = isAgreed;
        Run.Get<State>().IsConsentSetted = true;
    }
}
