using KestromModule.CheatPad;
using KestromPlatform.Thessil;
using ToastMessageSystem;

namespace Popups;

// Accounts from elsewhere, for whoever tests: the game itself offers none.
public sealed partial class SettingPopup
{
    [Cheat("Log in with Google")]
    public static void LogInWithGoogle() => LogInAsync(LoginBridge.TYPE.GOOGLE).Forget();

    [Cheat("Log in with Facebook")]
    public static void LogInWithFacebook() => LogInAsync(LoginBridge.TYPE.FACEBOOK).Forget();

    [Cheat("Log out there")]
    public static void LogOutThere() => ThessilHelper.SocialLogout().Forget();

    static async Task LogInAsync(LoginBridge.TYPE type) => ToastMessage.Show($"{type}: {await ThessilHelper.SocialLogin(type)}");
}
