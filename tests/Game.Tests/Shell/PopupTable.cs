using KestromModule.Core;
using KestromModule.Ombrel;
using Tessaro;

namespace Fennoway.Tests.Game;

/// <summary>One popup on the table, a player before it, and the answer that it gives.</summary>
sealed class PopupTable : PlayingApp
{
    public PopupTable(string? dataFolder = null, RunningServices? services = null, Disk? disk = null) : base(dataFolder, services, disk: disk)
    {
        LevelLoader.Initialize();
        StoreData.Initialize();
    }

    public Component Popup => (Component)PopupManager.CurrentPopup!;

    public Task<object?> Open(string name, object? param = null)
    {
        var answer = PopupManager.ShowAsync(name, param);
        Rest();
        return answer;
    }

    /// <summary>What is seen and bears that name or text.</summary>
    public void Click(string name)
    {
        this.Tap(Popup.Node.AllBelow<Button>().First(button => button.Node.Name == name || (button as PushButton)?.Text == name));
        Rest();
    }

    public void Rest() => Until(() => !PopupManager.IsChanging && !ScreenLock.IsLock && !ScreenMultiLock.IsLock);
}
