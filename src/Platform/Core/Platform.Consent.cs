/*
 * Keeps two answers of the player as "yes" or "no" in SettingsStore and passes them to
 * subscribers. The setters go through SetConsentAgree, which saves the answer before it calls the
 * handlers. InvokeOnChangeConsentAgreeAsync tells the same handlers an answer without storing it,
 * as the platform's start needs. Reading IsTOSAgreed can write too, because flags of older
 * versions are first turned into a present answer.
 */
using System.Globalization;

namespace Pexmora;

// What the player has agreed to.
public static partial class Platform
{
    const string AgreedTime = "targeting_ads_agreed_time";

    public enum CONSENT
    {
        /// <summary>The terms of service.</summary>
        TOS_Agreed = 0,
        /// <summary>Ads chosen by what is known of the player.</summary>
        Targeting_Ads_Agreed = 1,
    }

    /// <summary>Flags of older versions.</summary>
    public enum CONSENT_DEPRECATED { GDPR_Agreed = 0, Pexo_TermsAgree = 1 }

    sealed partial class State { public readonly List<Action<CONSENT, bool>> ChangeConsentAgree = []; }

    /// <summary>
    /// The lookup is case-sensitive: "DE" is found, "de" is not.
    /// </summary>
    static readonly HashSet<string> NeedTargetingAdsAgree =
        [.. "BE FR IT LU NL DE DK IE GB GR PT ES AT FI SE HU CY CZ EE LV LT MT PL SK SI BG RO HR BR".Split(' ')];

    /// <summary>Told at every start, and whenever the player answers.</summary>
    public static event Action<CONSENT, bool> OnChangeConsentAgree
    {
        add => My.ChangeConsentAgree.Add(value);
        remove => My.ChangeConsentAgree.Remove(value);
    }

    public static bool IsTOSAgreed
    {
        get
        {
            // GetConsentAgree does not do this step, so asked directly it misses an old agreement
            // until this property has been read once.
            TakeOverOldConsent();
            return GetConsentAgree(CONSENT.TOS_Agreed);
        }
        set => SetConsentAgree(CONSENT.TOS_Agreed, value);
    }

    public static bool IsTargetingAdsAgreed
    {
        get => GetConsentAgree(CONSENT.Targeting_Ads_Agreed);
        set => SetConsentAgree(CONSENT.Targeting_Ads_Agreed, value);
    }

    /// <summary>Whether they were asked at all.</summary>
    public static bool IsShownTargetingAdsAgreed => SettingsStore.Has(nameof(CONSENT.Targeting_Ads_Agreed));

    public static bool GetConsentAgree(CONSENT type) => SettingsStore.GetString(type.ToString()) == "yes";

    public static void SetConsentAgree(CONSENT type, bool isAgree)
    {
        // The name of the enum member is the storage key; renaming a member would lose the answers
        // already stored.
        SettingsStore.SetString(type.ToString(), isAgree ? "yes" : "no");
        SettingsStore.Save();
        if (type == CONSENT.Targeting_Ads_Agreed) KeepAgreedTime(isAgree);
        Log.Plain($"Pexmora.GDPR.Promotion.GDPRAgreeAdvertisement::GDPRAgree : {isAgree}");
        // The copy lets a handler subscribe or unsubscribe while it is called; changing the list
        // itself would break the loop.
        foreach (var handler in My.ChangeConsentAgree.ToArray()) handler(type, isAgree);
    }

    public static string GetTargetingAdsAgreedTime() => SettingsStore.GetString(AgreedTime);

    /// <summary>By country code ("DE"); without one, for the country of the device.</summary>
    public static bool IsNeedTargetingAdsAgree(string? cc = null) =>
        NeedTargetingAdsAgree.Contains(cc ?? NativeInterface.GetCurrentLocaleID());

    public static Task InvokeOnChangeConsentAgreeAsync(CONSENT type, bool isAgree, IProgress<float>? progress = null)
    {
        var handlers = My.ChangeConsentAgree.ToArray();
        return AsyncUtility.RunActions(nameof(InvokeOnChangeConsentAgreeAsync), handlers.Length, i =>
        {
            Debugger.Verbose($"RunActions: Platform.InvokeOnChangeConsentAgreeAsync: Called {i}: {NameOf(handlers[i].Method)}");
            handlers[i](type, isAgree);
            return Done(progress.Part(i, handlers.Length));
        }, LongTask);
    }

    /// <summary>The moment of the first yes stays until there is a no.</summary>
    static void KeepAgreedTime(bool isAgree)
    {
        // Equal means nothing to do: a yes whose time is already kept, or a no without one. A yes
        // at 10:00 and another at 12:00 keep 10:00; a no deletes it, and the next yes notes a new
        // time.
        if (isAgree == SettingsStore.Has(AgreedTime)) return;
        if (isAgree) SettingsStore.SetString(AgreedTime, Clock.Now.ToString(CultureInfo.InvariantCulture));
        else SettingsStore.Delete(AgreedTime);
        SettingsStore.Save();
    }

    /// <summary>An answer of their own counts more.</summary>
    static void TakeOverOldConsent()
    {
        var old = Enum.GetNames<CONSENT_DEPRECATED>();
        // A stored "no" also ends it here, so old flags cannot overrule it. Otherwise a single old
        // flag of 1 is enough.
        if (SettingsStore.Has(nameof(CONSENT.TOS_Agreed)) || old.All(key => SettingsStore.GetInt(key) != 1)) return;
        SettingsStore.SetString(nameof(CONSENT.TOS_Agreed), "yes");
        foreach (var key in old) SettingsStore.SetInt(key, 1);
        SettingsStore.Save();
    }
}
