using System.Numerics;

namespace Popups;

// What lies over the night and the pieces of the board before it: a bubble, an arrow, a finger.
public sealed partial class TutorialPopup
{
    /// <summary>More than a board has pieces.</summary>
    const int HintsAbove = 500;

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
        return [popup.objectRoot = Kit.Box(0, 0, popup.Hints)];
    });

    void PlaceHints()
    {
        foreach (var hint in Hints) (hint.Active, hint.Get<Canvas>()!.Order) = (false, Canvas!.Order + HintsAbove);
    }

    void TakeHintsBack()
    {
        if (!IsAlive) return;
        foreach (var hint in Hints)
            if (hint.IsAlive) hint.SetParent(objectRoot);
        arrowTfm.LocalScale = Vector3.One;
    }
}
