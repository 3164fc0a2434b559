using System.Collections;
using System.Numerics;

/// <summary>Runs a pattern from one offset to another, rests and starts over: a glint that passes now and then.</summary>
public sealed class UVStreamController02 : Component
{
    public float xoffsetStart, xoffsetEnd = 1, yoffsetStart, yoffsetEnd = 1, xSpeedDefault = 1, ySpeedDefault = 1;
    /// <summary>Degrees.</summary>
    public float RotationSetting;
    /// <summary>Seconds between two passes.</summary>
    public float delayTime = 1;
    public string TextureName = Pattern.Texture;
    public float xOffset, yOffset, refStrength;

    Pattern? image;

    /// <summary>Each runs on its own, also where several share a material.</summary>
    protected override void WhenCreated()
    {
        image = Node.Get<Pattern>();
        if (image != null) image.Material = image.Material.Copy();
    }

    protected override void WhenEnabled()
    {
        StopRoutines();
        StartRoutine(Stream());
    }

    IEnumerator Stream()
    {
        while (true)
        {
            (xOffset, yOffset) = (xoffsetStart, yoffsetStart);
            var (xs, ys) = (Speed(xSpeedDefault, xoffsetStart, xoffsetEnd), Speed(ySpeedDefault, yoffsetStart, yoffsetEnd));
            var (isXDone, isYDone) = (xs == 0, ys == 0);
            while (!isXDone || !isYDone)
            {
                isYDone |= yOffset * ys > ys * yoffsetEnd;
                isXDone |= xOffset * xs > xs * xoffsetEnd;
                Show();
                if (!isXDone) xOffset += Frame.Delta * xs;
                if (!isYDone) yOffset += Frame.Delta * ys;
                yield return null;
            }
            yield return Frame.Delay((int)(delayTime * 1000));
        }
    }

    static float Speed(float speed, float start, float end) => start > end ? -MathF.Abs(speed) : MathF.Abs(speed);

    void Show()
    {
        if (image == null) return;
        image.Material.SetOffset(TextureName, new Vector2(xOffset, yOffset));
        image.Material.SetNumber(Pattern.Rotation, RotationSetting);
        image.Material.SetNumber(Pattern.Shine, refStrength);
    }
}
