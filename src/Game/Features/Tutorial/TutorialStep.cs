using System.Numerics;

namespace Fennoway.Game;

/// <summary>One picture of a tutorial. It ends when the player taps what it waits for, or else at any touch.</summary>
public sealed class TutorialStep(Node[] gameObjectsToShow, string message, Node messagePosition, Node? arrowTarget = null,
    FingerAnimation? fingerAnimation = null, bool visibleCurtain = true, Node? clickObject = null)
{
    /// <summary>What hangs below them stays bright before the curtain.</summary>
    public readonly Node[] gameObjectsToShow = gameObjectsToShow;
    /// <summary>None when it is empty.</summary>
    public readonly string message = message;
    public readonly Node messagePosition = messagePosition;
    public readonly Node? arrowTarget = arrowTarget;
    public readonly FingerAnimation? fingerAnimation = fingerAnimation;
    public readonly bool visibleCurtain = visibleCurtain;
    public readonly Node? clickObject = clickObject;

    /// <summary>Beside the arrow's target.</summary>
    public Vector3 arrowPosition;
    public Vector3 arrowScale = Vector3.One;
    /// <summary>Zero leaves the message as large as it is.</summary>
    public Vector2 messageSize;
}
