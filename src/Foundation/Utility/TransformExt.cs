namespace Pexmora;

/// <summary>Single axes of a node's local placement. Nothing uses it yet.</summary>
public static class TransformExt
{
    public static void SetLocalPositionX(this Node tr, float x) => tr.LocalPosition = tr.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Node tr, float y) => tr.LocalPosition = tr.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Node tr, float z) => tr.LocalPosition = tr.LocalPosition with { Z = z };
    public static void SetLocalPositionXY(this Node tr, float x, float y) => tr.LocalPosition = tr.LocalPosition with { X = x, Y = y };
    public static void AddLocalPositionX(this Node tr, float x) => tr.SetLocalPositionX(tr.LocalPosition.X + x);
    public static void AddLocalPositionY(this Node tr, float y) => tr.SetLocalPositionY(tr.LocalPosition.Y + y);
    public static void AddLocalPositionZ(this Node tr, float z) => tr.SetLocalPositionZ(tr.LocalPosition.Z + z);
    public static void SetLocalScaleXY(this Node tr, float x, float y) => tr.LocalScale = tr.LocalScale with { X = x, Y = y };
    public static T? GetChildComponentNamed<T>(this Node parent, string path) where T : class => parent.Find(path)?.Get<T>();
}
