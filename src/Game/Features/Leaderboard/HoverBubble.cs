using System.Numerics;
using SkiaSharp;

namespace Fennoway.Game;

/// Offers something about what was tapped, and goes away by itself.
public sealed class HoverBubble : Component
{
    static readonly Picture Tail = Picture.Painted(52, 34, canvas =>
    {
        Paint(Kit.Ink, 0);
        Paint(Color.Of(Tone.Blue.Wall), 7);

        void Paint(Color color, float inside)
        {
            using var path = new SKPathBuilder();
            path.AddPoly([new(inside, 0), new(52 - inside, 0), new(26, 34 - 1.3f * inside)], true);
            using var tail = path.Detach();
            using var paint = new SKPaint { IsAntialias = true, Color = color };
            canvas.DrawPath(tail, paint);
        }
    });

    Node scaleRoot = null!;
    Group canvasGroup = null!;

    public Button button { get; private set; } = null!;

    /// Its tip points at the upper edge of a row in whose middle it is.
    public static HoverBubble Build(string text)
    {
        var root = Kit.Box(0, 0);
        root.Add<Canvas>();
        var tail = new Node("Tail") { Extent = Tail.Size }.At(0, 62).Add<Image>(image => image.Picture = Tail);
        var plate = Kit.Plate(300, 92, Tone.Blue, 32, 9, Shade.Lift).At(0, 121).Holds(Kit.Bold(text, 34, Color.White, room: 250).At(0, 4));
        return root.Add<HoverBubble>(bubble =>
        {
            root.Holds(bubble.scaleRoot = Kit.Box(0, 0, plate, tail));
            (bubble.canvasGroup, bubble.button) = (root.Add<Group>(), plate.Node.Add<Button>());
        });
    }

    /// With a little jolt.
    public void DoAppear()
    {
        (canvasGroup.Alpha, scaleRoot.LocalScale, Node.Active) = (0, Vector3.One, true);
        canvasGroup.FadeTo(1, 0.2f);
        Jolt(0.05f);
    }

    public void DoDisappear()
    {
        canvasGroup.FadeTo(0, 0.2f).OnComplete(() => Node.Active = false);
        Jolt(0.1f);
    }

    void Jolt(float size) => new Sequence(Node).Append(scaleRoot.ScaleTo(1 + size, 0.1f)).Append(scaleRoot.ScaleTo(1, 0.1f, Ease.InQuad));
}
