using System.Globalization;

namespace KestromModule.CheatPad;

/// <summary>A name, a value to pull, and the value as text.</summary>
public sealed class CheatPadSliderField : CheatPadElement
{
    Label? sliderText;
    Slider slider = null!;
    bool isInteger;

    public float Value { get => slider.Value; set => slider.Value = value; }
    public event Action<float> Changed { add => slider.Changed += value; remove => slider.Changed -= value; }

    public override bool Interactable
    {
        get => slider.IsInteractable;
        set
        {
            slider.IsInteractable = value;
            Dim(value);
        }
    }

    public static CheatPadSliderField Build(string name, float low, float high, float first, bool isInteger = false, string? key = null)
    {
        var (line, slider, value) = Pad.Slider(name, low, high, isInteger);
        var element = line.Add<CheatPadSliderField>(own => (own.slider, own.sliderText, own.isInteger, own.Key) = (slider, value, isInteger, key));
        slider.Value = first;
        slider.Changed += element.OnChangeSlider;
        return element;
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        slider.IsWhole = isInteger;
        RedrawText(Value);
    }

    protected override void Read(string key) => Value = SettingsStore.GetFloat(key);
    protected override void Write(string key) => SettingsStore.SetFloat(key, Value);

    /// <summary>Kept to one decimal place.</summary>
    public void OnChangeSlider(float value)
    {
        slider.Value = MathF.Round(value * 10) / 10;
        RedrawText(slider.Value);
    }

    public void RedrawText(float value) =>
        sliderText?.Text = isInteger ? $"x{(int)value}" : string.Create(CultureInfo.InvariantCulture, $"x{value:0.0}");
}
