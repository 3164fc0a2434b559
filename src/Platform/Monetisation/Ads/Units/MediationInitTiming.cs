namespace Pexmora.Promotion;

/// <summary>When the mediation starts.</summary>
public enum MediationInitTiming
{
    /// <summary>Before the ad units are made.</summary>
    Awake = 0,
    /// <summary>A frame later.</summary>
    Start = 1,
}
