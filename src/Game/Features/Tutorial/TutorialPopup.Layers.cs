using System.Numerics;
using KestromModule.Ombrel;
using Tessaro;

namespace Popups;

// What lies before the curtain: pieces of the board, and above them the popup's own hints.
public sealed partial class TutorialPopup
{
    /// More than a board has pieces.
    const int HintsAbove = 500;

    readonly List<Canvas> changedLayers = [];
    Node? stage;

    Node[] Hints => [messageTfm, arrowTfm, finger];

    public static Task AskAsync(TutorialParam tutorial) => PopupManager.ShowAsync(nameof(TutorialPopup), tutorial);

    public static Node Build() => Kit.Open<TutorialPopup>(popup =>
    {
        var bubble = Kit.Bubble("", 600, 150, 40);
        bubble.Ground.Slices = (48, 48, 48, 48);
        (popup.messageTfm, popup.messageText) = (bubble, bubble.Label);
        popup.arrowTfm = Kit.Arrow();
        popup.finger = Finger.Build();
        foreach (var hint in popup.Hints) hint.Add<Canvas>(canvas => canvas.IsDeaf = true);
        popup.objectRoot = Kit.Box(0, 0, popup.Hints);
        popup.curtain = Kit.Dim(popup.Node);
        return [popup.objectRoot];
    });

    void PlaceAboveLifted()
    {
        foreach (var hint in Hints) (hint.Active, hint.Get<Canvas>()!.Order) = (false, Canvas!.Order + HintsAbove);
    }

    /// All that hangs below them. On the board the farther things are drawn first, and so they are here.
    void Lift(Node[] objects)
    {
        TileView[] cells = [.. objects.Select(thing => thing.Get<TileView>()).OfType<TileView>().Where(cell => cell.ShowsFloor)];
        if (cells.Length > 0) stage = TileView.AddStage(cells);
        var order = Canvas!.Order;
        foreach (var part in objects.SelectMany(thing => thing.Children).OrderByDescending(part => part.Position.Z).ToArray())
            changedLayers.Add(part.Add<Canvas>(canvas => (canvas.Order, canvas.SortsByDepth) = (++order, true)));
    }

    /// Takes back what a step has changed.
    void Dispose()
    {
        ForgetTarget();
        foreach (var layer in changedLayers) layer.OrNull()?.DestroyNow();
        changedLayers.Clear();
        stage.OrNull()?.DestroyNow();
        stage = null;
        if (!IsAlive) return;
        foreach (var hint in Hints)
            if (hint.IsAlive) hint.SetParent(objectRoot);
        arrowTfm.LocalScale = Vector3.One;
    }
}
