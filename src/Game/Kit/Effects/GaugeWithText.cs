namespace Fennoway.Game;

/// <summary>A bar that fills up, with the amount written on it.</summary>
public sealed class GaugeWithText : Component
{
    public enum Type { WithSlash = 0, OnlyValue = 1 }

    /// <summary>The value after an instant change, the filled share after an animated one.</summary>
    float current;

    public ProgressBar slider { get; set; } = null!;
    public Label? gaugeText { get; set; }
    public Type type { get; set; }

    /// <summary>None when it is shown at once. Show the first value at once before a change is animated.</summary>
    public Tween? UpdateGauge(int value, int maximum, bool instant, float duration, int minimum)
    {
        Tween.Kill(this);
        var target = (value - minimum) / (float)(maximum - minimum);
        if (instant)
        {
            current = value;
            Show(target);
            return null;
        }
        var start = current / maximum;
        return new Tween(duration, null, t => Fill(start + (target - start) * t), Node).OnComplete(() => Show(target)).Named(this);

        void Fill(float share)
        {
            current = slider.Share = share;
            UpdateText((int)MathF.Round(minimum + share * (maximum - minimum)), maximum);
        }

        void Show(float share)
        {
            slider.Share = share;
            UpdateText(value, maximum);
        }
    }

    public void UpdateText(int value, int maximum) => gaugeText?.Text = type == Type.WithSlash ? $"{value}/{maximum}" : $"{value}";
}
