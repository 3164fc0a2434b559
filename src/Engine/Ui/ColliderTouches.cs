namespace Fennoway.Engine;

/// <summary>Finds out which colliders have begun to overlap. Costs next to nothing where nobody listens.</summary>
sealed class ColliderTouches
{
    readonly List<Collider> running = [];
    readonly HashSet<(Collider Listener, Collider Other)> touching = [];

    public void Join(Collider collider) => running.Add(collider);

    public void Leave(Collider collider)
    {
        running.Remove(collider);
        touching.RemoveWhere(pair => pair.Listener == collider || pair.Other == collider);
    }

    public void Step()
    {
        for (var i = running.Count - 1; i >= 0; i--)
            if (i < running.Count && running[i].HearsTouches) Look(running[i]);
    }

    void Look(Collider listener)
    {
        var (low, high) = listener.Bounds();
        for (var i = running.Count - 1; i >= 0; i--)
        {
            if (i >= running.Count || running[i] is var other && other == listener) continue;
            var (otherLow, otherHigh) = other.Bounds();
            var overlaps = low.X < otherHigh.X && otherLow.X < high.X && low.Y < otherHigh.Y && otherLow.Y < high.Y;
            if (!overlaps) touching.Remove((listener, other));
            else if (touching.Add((listener, other))) listener.Node.Tell<IColliderTouch, Collider>(other, static (handler, other) => handler.WhenColliderTouched(other));
        }
    }
}
