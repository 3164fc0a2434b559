using System.Numerics;

namespace Fennoway.Game;

/// One picture of a tutorial. It ends when the player taps what it waits for, or else at any touch.
public sealed class TutorialStep(Node[] gameObjectsToShow, string message, Node messagePosition, Node? arrowTarget = null,
    FingerAnimation? fingerAnimation = null, bool visibleCurtain = true, Node? clickObject = null)
{
    /// What hangs below them stays bright before the curtain.
    public readonly Node[] gameObjectsToShow = gameObjectsToShow;
    /// None when it is empty.
    public readonly string message = message;
    public readonly Node messagePosition = messagePosition;
    public readonly Node? arrowTarget = arrowTarget;
    public readonly FingerAnimation? fingerAnimation = fingerAnimation;
    public readonly bool visibleCurtain = visibleCurtain;
    public readonly Node? clickObject = clickObject;

    /// Beside the arrow's target.
    public Vector3 arrowPosition;
    public Vector3 arrowScale = Vector3.One;
    /// Zero leaves the message as large as it is.
    public Vector2 messageSize;
}
