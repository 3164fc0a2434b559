using KestromModule.Localization;
using KestromModule.Ombrel;
using ToastMessageSystem;

namespace Fennoway.Game;

/// Tells the player when nothing that they do is kept, as on a full disk.
static class SaveWarning
{
    public static async Task WatchAsync()
    {
        while (true)
        {
            await Frame.Until(() => !SettingsStore.IsKept && PageManager.CurrentPage != null && !PageManager.IsChanging);
            ToastMessage.Show(LocalizationHelper.GetString("Your progress cannot be saved.\nIs there room on the disk?"));
            await Frame.Until(() => SettingsStore.IsKept);
        }
    }
}
