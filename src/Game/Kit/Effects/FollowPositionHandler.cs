namespace Fennoway.Game;

/// <summary>Stays with another node, wherever in the tree that is. Nothing uses it yet.</summary>
public sealed class FollowPositionHandler : Component
{
    public Node? root { get; set; }

    protected override void LateInFrame()
    {
        if (root is { IsAlive: true }) Node.Position = root.Position;
    }
}
