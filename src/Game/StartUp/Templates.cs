using KestromModule.Core;
using ToastMessageSystem;

namespace Fennoway.Game;

/// Everything that is built by name: popups, pieces, rows. The name is the one that the code asks for.
public static class Templates
{
    public static void Register()
    {
        Resources.Register(nameof(IndicatorWithMessage), IndicatorWithMessage.Build);
        Resources.Register(nameof(PopupCurtainManager), PopupCurtainManager.Build);
        Resources.Register(nameof(ToastMessage), ToastMessageView.Build);
        if (Define.IsTesting) Resources.Register(nameof(KitPage), KitPage.Build);
    }
}
