using KestromModule.Ombrel;
using Pages;

/// Opens the level editor as soon as its scene begins.
public sealed class EditPageInvoker : Component
{
    protected override void WhenStarted() => PageManager.Change(nameof(EditPage));
}
