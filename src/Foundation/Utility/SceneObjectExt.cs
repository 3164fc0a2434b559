namespace Pexmora;

/// <summary>Nothing uses it yet.</summary>
public static class SceneObjectExt
{
    public static Node CreateSceneObjectWithName(this Node thisGO, string name) => new(name, thisGO) { LocalPosition = default };

    /// <summary>The name may be a path: "Panel/Title".</summary>
    public static Node GetOrCreateSceneObjectWithName(this Node thisGO, string name) => thisGO.Find(name) ?? thisGO.CreateSceneObjectWithName(name);

    /// <summary>On a node of its own, which survives changes of scene.</summary>
    public static T CreateTemporarySceneObjectWithComponent<T>() where T : Component, new() => Scene.Kept.Root.CreateTemporarySceneObjectWithComponent<T>();

    public static T CreateTemporarySceneObjectWithComponent<T>(this Node thisGO) where T : Component, new() => new Node(typeof(T).FullName!, thisGO).Add<T>();

    public static T GetOrCreateComponent<T>(this Node thisGO) where T : Component, new() => thisGO.GetOrAdd<T>();

    // No extensions, since those of ObjectExt have the same names. These forgive a missing member.
    public static T? GetPropValue<T>(object target, string name)
    {
        if (target.GetType().GetField(name) is { } field) return (T?)field.GetValue(target);
        return target.GetType().GetProperty(name) is { } property ? (T?)property.GetValue(target) : default;
    }

    public static void SetPropValue<T>(object target, string name, T val)
    {
        target.GetType().GetField(name)?.SetValue(target, val);
        target.GetType().GetProperty(name)?.SetValue(target, val);
    }
}
