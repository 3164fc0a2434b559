namespace Fennoway.Engine;

public enum HapticPreset { Selection, Success, Warning, Failure, LightImpact, MediumImpact, HeavyImpact, RigidImpact, SoftImpact }

/// <summary>What the player would feel. A desktop has nothing to feel it with, so it is only written down.</summary>
public static class Haptics
{
    const int MostCalls = 1000;

    sealed class State
    {
        public readonly Queue<string> Calls = new();
        public bool IsOn = true;
    }

    public static bool IsSupported => false;

    /// <summary>Off, nothing is felt whoever asks for it.</summary>
    public static bool IsOn { get => Run.Get<State>().IsOn; set => Run.Get<State>().IsOn = value; }

    /// <summary>The latest calls, the oldest first.</summary>
    public static IReadOnlyCollection<string> Calls => Run.Get<State>().Calls;

    public static void Play(HapticPreset preset) => Record(preset.ToString());
    /// <summary>A single pulse, both from 0 to 1.</summary>
    public static void Pulse(float amplitude, float frequency) => Record(FormattableString.Invariant($"Pulse {amplitude:0.##} {frequency:0.##}"));
    public static void Vibrate(long milliseconds) => Record($"Vibrate {milliseconds}");

    static void Record(string call)
    {
        if (IsOn) Run.Get<State>().Calls.AddLatest(call, MostCalls);
    }
}
