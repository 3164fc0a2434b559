namespace Pexmora;

/// The player and the device as the platform layer sees them.
public static class Profile
{
    const int DEFAULT_USER_LV = 1024;
    const int ENABLE_CHEAT = 0x08000000;

    sealed class State { public int UserLv = DEFAULT_USER_LV; }

    /// A set of switches that the maker's control centre gives to this player.
    public static int UserLv => Run.Get<State>().UserLv;
    /// Frames a second of late; 0 before any were counted.
    public static float FPS => 0;
    public static bool IsEnableCheat => (UserLv & ENABLE_CHEAT) != 0;

    public static void SetUserLv(int lv)
    {
        Run.Get<State>().UserLv = lv > 0 ? lv : DEFAULT_USER_LV;
        SettingsStore.SetInt("Profile.userLv", UserLv);
    }
}
