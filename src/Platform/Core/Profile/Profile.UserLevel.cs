using System.Globalization;

namespace Pexmora;

// The user level: switches that the maker's control centre sets for this player.
public static partial class Profile
{
    /// <summary>Everything off, ads as often as usual.</summary>
    public const int DEFAULT_USER_LV = 1024;
    public const int SUPERUSER = 0x40000000, LOG_LOCAL = 0x20000000, LOG_REMOTE = 0x10000000, ENABLE_CHEAT = 0x08000000, AD_TEST = 0x04000000,
        DUMMY_IAP = 0x02000000, DUMMY_AD = 0x01000000, ECHO_INPUT = 0x00800000, BIG_MOUTH = 0x00400000, IAP_WHALE = 0x00004000, AD_FREQ = 0x00000F00;
    /// <summary>How often ads come, in quarters of the usual.</summary>
    public const int F_QUARTER = 1, F_HALF = 2, F_ONE = 4, F_TWO = 8, F_THREE = 12;

    sealed partial class State
    {
        public int UserLv = DEFAULT_USER_LV;
        public Action? CompleteSetUserLv;
    }

    public static event Action OnCompleteSetUserLv { add => My.CompleteSetUserLv += value; remove => My.CompleteSetUserLv -= value; }

    /// <summary>The usual one until the platform has started.</summary>
    public static int UserLv => My.UserLv;
    public static bool IsSuperUser => Has(SUPERUSER);
    public static bool IsLogLocal => Has(LOG_LOCAL);
    public static bool IsLogRemote => Has(LOG_REMOTE);
    /// <summary>The developer's cheats.</summary>
    public static bool IsEnableCheat => Has(ENABLE_CHEAT);
    public static bool IsAdTest => Has(AD_TEST);
    /// <summary>Every purchase succeeds, and no store is asked.</summary>
    public static bool IsDummyIAP => Has(DUMMY_IAP);
    public static bool IsDummyAD => Has(DUMMY_AD);
    /// <summary>Touches are written to the log.</summary>
    public static bool IsEchoInput => Has(ECHO_INPUT);
    /// <summary>Sees no ads.</summary>
    public static bool IsBigMouth => Has(BIG_MOUTH);
    /// <summary>Plays in a lesson, which nobody does yet, and sees no ads.</summary>
    public static bool IsEduUser => false;
    public static event Action OnSetEduUserCode { add { } remove { } }
    /// <summary>Counts as somebody who pays.</summary>
    public static bool IsIapWhale => Has(IAP_WHALE);
    public static float AdFrequency => GetFloat4Bit((UserLv & AD_FREQ) >> 8);

    public static float GetFloat4Bit(int iv) => iv * 0.25f;

    public static void SetUserLv(int lv)
    {
        if (lv <= 0)
        {
            Debugger.Error($"Profile.SetUserLv out of range set to default : {lv}");
            lv = DEFAULT_USER_LV;
        }
        My.UserLv = lv;
        SettingsStore.SetInt("Profile.userLv", lv);
        (Debugger.EnableLocalLog, Log.ShowsPlain) = (IsLogLocal, IsEnableCheat);
        Debugger.Verbose($"Profile.SetUserLv: {lv}  {ToString()}");
        My.CompleteSetUserLv?.Invoke();
    }

    public new static string ToString() =>
        $"SU({IsSuperUser}) LL({IsLogLocal}) LR({IsLogRemote}) EC({IsEnableCheat}) AT({IsAdTest}) DA({IsDummyAD}) EI({IsEchoInput}) "
        + $"IW({IsIapWhale}) FQ({AdFrequency.ToString(CultureInfo.InvariantCulture)})";

    static bool Has(int flag) => (UserLv & flag) != 0;
}
