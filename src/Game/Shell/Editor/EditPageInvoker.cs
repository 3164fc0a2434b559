using Pages;

/// <summary>Opens the level editor as soon as its scene begins.</summary>
public sealed class EditPageInvoker : Component
{
    protected override void WhenStarted() => PageManager.Change(nameof(EditPage));
}
