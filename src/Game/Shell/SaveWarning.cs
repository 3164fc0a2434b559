using ToastMessageSystem;

namespace Fennoway.Game;

/// <summary>Tells the player when nothing that they do is kept, as on a full disk.</summary>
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
