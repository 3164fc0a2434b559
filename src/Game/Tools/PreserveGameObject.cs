namespace KestromModule.CheatPad;

/// <summary>Keeps what it sits on when another scene is loaded. Nothing uses it yet.</summary>
public sealed class PreserveGameObject : Component
{
    protected override void WhenStarted() => Node.SetParent(Scene.Kept.Root);
}
