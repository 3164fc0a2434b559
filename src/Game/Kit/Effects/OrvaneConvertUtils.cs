using System.Numerics;

namespace KestromModule;

/// <summary>From places of the world to places on a canvas that was laid out for another size. Nothing uses it yet.</summary>
public static class OrvaneConvertUtils
{
    static readonly Vector2 Reference = new(720, Screen.Height);

    public static Vector3 ConvertToOrvanePosition(Vector3 worldPos, Canvas? upperParentCanvas)
    {
        if (upperParentCanvas == null)
        {
            Debugger.Error("ConvertToOrvanePosition: canvas is null");
            return worldPos;
        }
        var local = upperParentCanvas.Node.FromWorld(worldPos);
        return AdjustOrvanePositionToRealCanvasSize(upperParentCanvas, local with { Z = 0 });
    }

    public static Vector3 AdjustOrvanePositionToRealCanvasSize(Node rect, Vector3 position) => position / GetCanvasRealSizeRatio(rect).Y;

    public static Vector2 GetCanvasRealSizeRatio(Node rect) => (GetHighestComponentInHierarchy<Canvas>(rect)?.Node.Size ?? Screen.Size) / Reference;

    public static T? GetHighestComponentInHierarchy<T>(Node node) where T : Component
    {
        while (node.Parent is { } parent) node = parent;
        return node.Below<T>();
    }
}
