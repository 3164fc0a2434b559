namespace Fennoway.Game;

/// <summary>The hand that points. Its tip is where its node is.</summary>
public sealed class Finger : Component
{
    Group? canvasGroup;

    public Group CanvasGroup => canvasGroup ??= Node.GetOrAdd<Group>();

    public static Finger Build() => Kit.Box(0, 0, Kit.Finger().At(22, -51)).Add<Finger>();
}
