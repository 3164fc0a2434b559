/*
 * Holds the names under which events, counters and user properties are told, and the default mask,
 * which leaves AppsFlyer out. The values leave the game, so a changed one reaches the collectors
 * as a new name. Names of events and properties have to keep to letters, digits and underscores,
 * since AnalyticsManager replaces other characters.
 */
namespace KestromPlatform.AnalyticsBase;

/// <summary>The words of analytics.</summary>
public static partial class Constants
{
    /// <summary>Who collects an event that names nobody.</summary>
    public const ANALYTICS_TYPE DEFAULT_ANALYTICS_TYPE = ANALYTICS_TYPE.VANTH | ANALYTICS_TYPE.FACEBOOK | ANALYTICS_TYPE.FIREBASE;

    public const string SESSION_EVENT = "session";
    /// <summary>
    /// The property for each kind of consent other than TOS_Agreed, with True or False as its
    /// value.
    /// </summary>
    public const string AGREED_AD_TARGETING = "agreed_ad_targeting";
    public const string AGREED_TOS = "agreed_tos";
    /// <summary>
    /// Its v1 is success or fail, and v2 to v4 hold the fingerprint or the reason in pieces.
    /// </summary>
    public const string ACCOUNT_DELETION = "account_deletion";
    // Followed by the level.
    public const string ENTER_LEVEL = "enter_level";
    /// <summary>
    /// Sent when a stage of levels 1 to 5 is won: level 3 gives cleared_level3.
    /// </summary>
    public const string CLEARED_LEVEL = "cleared_level";
    /// <summary>The last level that tells how far new players come.</summary>
    public const int MAX_FUNNEL_LEVEL = 5;
    public const string VID = "vid";
    /// <summary>The version installed first.</summary>
    public const string IV = "iv";
    /// <summary>
    /// Set together with iv, and again when Profile raises OnSetPrefix; both are a version with its
    /// prefix behind it.
    /// </summary>
    public const string V = "v";

    /// <summary>Counters of what the player does.</summary>
    public static class AEO_Events
    {
        public const string FIRSTDAY_PLAY_TIME = "AEO_SKAN";
        public const string PLAY_TIME = "AEO_PTIME";
        /// <summary>
        /// Gets the day's session count when a session ends.
        /// </summary>
        public const string SESSION = "AEO_SESS";
        public const string CLEAR_LEVEL = "AEO_LEVEL";
        public const string CONTINUE = "AEO_CONT";
        public const string INTERSTITIAL = "AEO_INADS";
        public const string VIDEO = "AEO_RVADS";
        public const string PURCHASE = "AEO_PURCHASE";
        public const string GAIN_COIN_PRICE = "AEO_GETC";
        public const string USE_COIN_PRICE = "AEO_USEC";
    }

    /// <summary>The same for their first day.</summary>
    public static class AEO_CV30_Events
    {
        /// <summary>
        /// Each key here is that of AEO_Events with _CV30 behind it; FIRSTDAY_PLAY_TIME has no
        /// counterpart.
        /// </summary>
        public const string PLAY_TIME = "AEO_PTIME_CV30";
        public const string SESSION = "AEO_SESS_CV30";
        public const string CLEAR_LEVEL = "AEO_LEVEL_CV30";
        public const string CONTINUE = "AEO_CONT_CV30";
        public const string INTERSTITIAL = "AEO_INADS_CV30";
        public const string VIDEO = "AEO_RVADS_CV30";
        public const string PURCHASE = "AEO_PURCHASE_CV30";
        public const string GAIN_COIN_PRICE = "AEO_GETC_CV30";
        public const string USE_COIN_PRICE = "AEO_USEC_CV30";
    }

    /// <summary>What happens to the wallet and in the store.</summary>
    public static class IAP_Events
    {
        /// <summary>
        /// Use and earn come with a currency event for Firebase, buy comes without one.
        /// </summary>
        public const string USE = "Tobrin_Use";
        public const string BUY = "Tobrin_Buy";
        public const string EARN = "Tobrin_Earn";
        public const string PREPARE_STORE = "Tobrin_PrepareStore";
        public const string PURCHASE = "purchase";
        public const string RESTORE = "Tobrin_Restore";
        public const string INITIALIZED = "IAPHelper_Initialized";
    }
}
