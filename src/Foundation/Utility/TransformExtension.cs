using System.Numerics;

namespace KestromModule.Utility;

/// <summary>Nothing uses it yet.</summary>
public static class TransformExtension
{
    /// <summary>The names from the root down, joined by slashes.</summary>
    public static string GetFullName(this Node trans) => trans.Parent == null ? trans.Name : $"{trans.Parent.GetFullName()}/{trans.Name}";

    /// <summary>Neither moved nor stretched nor turned.</summary>
    public static void SetDefault(this Node trans)
    {
        trans.LocalPosition = Vector3.Zero;
        trans.LocalScale = Vector3.One;
        trans.LocalTurn = Quaternion.Identity;
    }
}
