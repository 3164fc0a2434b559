namespace Pexmora.Promotion;

/// When the mediation starts.
public enum MediationInitTiming
{
    /// Before the ad units are made.
    Awake = 0,
    /// A frame later.
    Start = 1,
}
