using System.Numerics;
using SkiaSharp;

namespace KestromPlatform.Lumeth.Template;

/// <summary>Offers something about what was tapped, and goes away by itself.</summary>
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

    /// <summary>Above what it belongs to.</summary>
    const int Lift = 100;
    const float Stay = 2, Moving = 0.2f;

    Node scaleRoot = null!;
    Fennoway.Engine.Group canvasGroup = null!;
    Canvas canvas = null!;
    Sequence? motion;

    /// <summary>Told the data when it is tapped.</summary>
    public event Action<object?>? OnClickBubble;

    public Button button { get; private set; } = null!;
    /// <summary>What it is about this time.</summary>
    public object? Data { get; private set; }

    /// <summary>Its tip points at the upper edge of a row in whose middle it is.</summary>
    public static HoverBubble Build(string text)
    {
        var root = Kit.Box(0, 0);
        var tail = new Node("Tail") { Extent = Tail.Size }.At(0, 62).Add<Image>(image => image.Picture = Tail);
        var plate = Kit.Plate(300, 92, Tone.Blue, 32, 9, Shade.Lift).At(0, 121).Holds(Kit.Bold(text, 34, Color.White, room: 250).At(0, 4));
        root.Active = false;
        return root.Add<HoverBubble>(bubble =>
        {
            root.Holds(bubble.scaleRoot = Kit.Box(0, 0, plate, tail));
            (bubble.canvas, bubble.canvasGroup, bubble.button) = (root.Add<Canvas>(), root.Add<Fennoway.Engine.Group>(), plate.Node.Add<Button>());
            bubble.button.Clicked += bubble.OnClick;
        });
    }

    public void ShowWithData(object? data) => ShowWithData(Vector3.Zero, data);

    public void ShowWithData(Vector3 position, object? data)
    {
        Data = data;
        Show(position);
    }

    public void Show() => Show(Vector3.Zero);

    public void Show(Vector3 position)
    {
        Init(position);
        DoAppear();
    }

    /// <summary>Places it, still unseen. At zero it stays where it was last.</summary>
    public void Init(Vector3 position)
    {
        var below = Node.TraverseParents().Select(node => node.Get<Canvas>()).FirstOrDefault(found => found is { StaysInPlace: false });
        canvas.Order = (below?.Order ?? 0) + Lift;
        motion?.Kill();
        canvasGroup.Alpha = 0;
        if (position != Vector3.Zero) scaleRoot.Position = position;
        scaleRoot.LocalScale = Vector3.One;
        UIBlocker.Setup(Node.Id, Hide, canvas.Order - 1, showCurtain: false);
    }

    public void DoAppear()
    {
        Node.Active = true;
        Jolt(0.05f, alpha: 1).Pause(Stay).OnComplete(Hide);
    }

    public void Hide()
    {
        UIBlocker.Hide(Node.Id);
        DoDisappear();
    }

    public void DoDisappear() => Jolt(0.1f, alpha: 0).OnComplete(() => Node.Active = false);

    Sequence Jolt(float size, float alpha)
    {
        motion?.Kill();
        return motion = new Sequence(Node)
            .Append(scaleRoot.ScaleTo(1 + size, Moving / 2))
            .Append(scaleRoot.ScaleTo(1, Moving / 2, Ease.InQuad))
            .Insert(0, canvasGroup.FadeTo(alpha, Moving));
    }

    void OnClick()
    {
        var data = Data;
        Data = null;
        Hide();
        OnClickBubble?.Invoke(data);
    }

    /// <summary>Nothing may stay over the screen when it goes away with its page.</summary>
    protected override void WhenDisabled() => UIBlocker.Hide(Node.Id);
}
