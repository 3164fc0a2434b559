namespace Fennoway.Game;

/// <summary>What fills the screen outlives its scene or its popup until the next page is there, and fades into it.</summary>
public sealed class LastingPicture : Component
{
    /// <summary>But below what the device shows.</summary>
    const int AbovePopups = 25000;

    public async Task StayAsync()
    {
        var last = PageManager.CurrentPage;
        Scene.Keep(Node);
        Node.Add<Canvas>(canvas => (canvas.Order, canvas.IsDeaf) = (AbovePopups, true));
        await Frame.Until(() => PageManager.CurrentPage is { } page && page != last);
        // The first frames of a page are its longest.
        await Frame.Next();
        await Frame.Next();
        await Node.Add<Group>().FadeTo(0, 0.3f, Ease.Linear);
        Node.DestroyNow();
    }
}
