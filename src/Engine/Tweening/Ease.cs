namespace Fennoway.Engine;

public enum Ease
{
    OutQuad, Linear, InQuad, InOutQuad, InSine, OutSine, InOutSine, InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart, InBack, OutBack, InOutBack,
}

static class Easing
{
    public const float Overshoot = 1.70158f;

    public static float Of(Ease ease, float t, float over) => ease switch
    {
        Ease.Linear => t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => t * t,
        Ease.OutQuad => 1 - Power(1 - t, 2),
        Ease.InOutQuad => Both(t, 2),
        Ease.InCubic => Power(t, 3),
        Ease.OutCubic => 1 - Power(1 - t, 3),
        Ease.InOutCubic => Both(t, 3),
        Ease.InQuart => Power(t, 4),
        Ease.OutQuart => 1 - Power(1 - t, 4),
        Ease.InOutQuart => Both(t, 4),
        Ease.InBack => Back(t, over),
        Ease.OutBack => 1 - Back(1 - t, over),
        Ease.InOutBack => t < 0.5f ? Back(2 * t, over * 1.525f) / 2 : 1 - Back(2 - 2 * t, over * 1.525f) / 2,
        _ => throw new ArgumentOutOfRangeException(nameof(ease)),
    };

    static float Power(float t, int n) => n == 1 ? t : t * Power(t, n - 1);
    static float Both(float t, int n) => t < 0.5f ? Power(2 * t, n) / 2 : 1 - Power(2 - 2 * t, n) / 2;
    static float Back(float t, float over) => t * t * ((over + 1) * t - over);
}
