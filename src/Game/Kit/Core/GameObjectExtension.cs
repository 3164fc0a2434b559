namespace KestromModule.Core;

/// <summary>Nothing uses it yet.</summary>
public static class GameObjectExtension
{
    public static IHandlerBase? GetHandler(this Node gameObject) => gameObject.Get<IHandlerBase>();
}
