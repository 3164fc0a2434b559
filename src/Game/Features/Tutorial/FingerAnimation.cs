using System.Numerics;

namespace Fennoway.Game;

/// <summary>Shows again and again what the player's finger should do.</summary>
public sealed class FingerAnimation(params FingerStep[] steps)
{
    const string Id = "FingerAnimation";

    public FingerStep[] FingerSteps { get; } = steps;

    public static void Stop() => Tween.Kill(Id);

    public Sequence GetSequence(Node finger)
    {
        var sequence = new Sequence(finger);
        sequence.Call(() => Snap(finger, FingerSteps[0].target));
        foreach (var step in FingerSteps) Append(sequence, finger, step);
        sequence.Loop().Named(Id);
        return sequence;
    }

    static void Append(Sequence sequence, Node finger, FingerStep step)
    {
        if (step.animType == FingerAnimType.MoveTo)
        {
            sequence.Call(() => finger.SetParent(step.target)).Append(finger.MoveLocalTo(Vector3.Zero, 0.5f));
            return;
        }
        sequence.Call(() => Snap(finger, step.target));
        if (step.animType == FingerAnimType.Click)
            sequence.Append(finger.ScaleTo(0.9f, 0.4f, Ease.OutSine)).Append(finger.ScaleTo(1, 0.4f, Ease.OutSine)).Pause(0.2f);
        else sequence.Append(finger.ScaleTo(0.9f, 0.3f, Ease.OutSine));
    }

    static void Snap(Node finger, Node target)
    {
        finger.SetParent(target);
        (finger.LocalPosition, finger.LocalTurn, finger.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }
}
