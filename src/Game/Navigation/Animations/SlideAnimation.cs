using System.Numerics;

namespace KestromModule.Ombrel;

/// <summary>Comes in from one side of the screen and leaves to another. Nothing uses it yet.</summary>
public sealed class SlideAnimation : Component, IPopupAnimation
{
    public enum DIRECTION { RANDOM = 0, LEFT = 1, RIGHT = 2, UP = 3, DOWN = 4 }

    Vector2 pixelSize;

    public Node _root { get; set; } = null!;
    public DIRECTION _inDirection { get; set; }
    public float _inDuration { get; set; } = 0.5f;
    public Ease _inEaseType { get; set; } = Ease.OutBack;
    public DIRECTION _outDirection { get; set; }
    public float _outDuration { get; set; } = 0.5f;
    public Ease _outEaseType { get; set; } = Ease.InBack;

    protected override void WhenCreated() => pixelSize = Screen.Size;

    public async Task AnimationIn()
    {
        _root.Anchored = PlaceAt(_inDirection);
        await _root.MoveTo(Vector2.Zero, _inDuration, _inEaseType);
    }

    public async Task AnimationOut()
    {
        _root.Anchored = Vector2.Zero;
        await _root.MoveTo(PlaceAt(_outDirection), _outDuration, _outEaseType).OnComplete(() => _root.Anchored = Vector2.Zero);
    }

    Vector2 PlaceAt(DIRECTION direction) => (direction == DIRECTION.RANDOM ? (DIRECTION)Dice.Range(1, 5) : direction) switch
    {
        DIRECTION.LEFT => new Vector2(-pixelSize.X, 0),
        DIRECTION.RIGHT => new Vector2(pixelSize.X, 0),
        DIRECTION.UP => new Vector2(0, pixelSize.Y),
        DIRECTION.DOWN => new Vector2(0, -pixelSize.Y),
        _ => Vector2.Zero,
    };
}
