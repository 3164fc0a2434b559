namespace KestromModule.CheatPad;

/// Keeps what it sits on when another scene is loaded.
public sealed class PreserveGameObject : Component
{
    protected override void WhenStarted() => Node.SetParent(Scene.Kept.Root);
}
