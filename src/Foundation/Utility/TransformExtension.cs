using System.Numerics;

namespace KestromModule.Utility;

public static class TransformExtension
{
    /// The names from the root down, joined by slashes.
    public static string GetFullName(this Node trans) => trans.Parent == null ? trans.Name : $"{trans.Parent.GetFullName()}/{trans.Name}";

    /// Neither moved nor stretched nor turned.
    public static void SetDefault(this Node trans)
    {
        trans.LocalPosition = Vector3.Zero;
        trans.LocalScale = Vector3.One;
        trans.LocalTurn = Quaternion.Identity;
    }
}
