namespace Fennoway.Game;

/// <summary>Points at the player's own, up and down for as long as it is seen.</summary>
public sealed class OstrelRaceMakerHandler : Component
{
    const float Way = 20, Seconds = 0.7f;

    float originPosition;
    Tween? moveTweener;

    protected override void WhenCreated() => originPosition = Node.LocalPosition.Y;
    protected override void WhenEnabled() => moveTweener = Node.MoveLocalYTo(originPosition - Way, Seconds, Ease.Linear).Loop(backAndForth: true);
    protected override void WhenDisabled() => moveTweener?.Kill();
}
