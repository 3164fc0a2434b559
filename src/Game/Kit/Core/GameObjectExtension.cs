namespace KestromModule.Core;

public static class GameObjectExtension
{
    public static IHandlerBase? GetHandler(this Node gameObject) => gameObject.Get<IHandlerBase>();
}
