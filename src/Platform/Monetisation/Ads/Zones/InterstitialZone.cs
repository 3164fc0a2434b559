namespace Pexmora.Promotion;

/// <summary>A place in the game where an ad may come, and how many seconds after the last one.</summary>
public sealed class InterstitialZone
{
    public enum WHEN { NONE = 0, IN = 1, OUT = 2 }

    public string Name = "";
    public WHEN When;
    public int Interval;

    public bool IsStatusMatch(string condition, WHEN when) => Name == condition && When == when;

    public override string ToString() => $"Zone ({Name}) When ({When}) Interval ({Interval})";
}
