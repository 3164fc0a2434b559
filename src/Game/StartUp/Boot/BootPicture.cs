using KestromModule.Ombrel;

namespace Fennoway.Game;

/// All that is seen while the game starts. It outlives its scene until the first page is there, and fades into it.
public sealed class BootPicture : Component
{
    /// But below what the device shows.
    const int AbovePopups = 25000;

    public async Task StayAsync()
    {
        Scene.Keep(Node);
        Node.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AbovePopups, true));
        await Frame.Until(() => PageManager.CurrentPage != null);
        // The first frames of a page are its longest.
        await Frame.Next();
        await Frame.Next();
        await Node.Add<Group>().FadeTo(0, 0.3f, Ease.Linear);
        Node.DestroyNow();
    }
}
