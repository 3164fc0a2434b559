namespace Pexmora.Promotion;

public abstract class Interstitial
{
    /// What a showing ends with.
    public enum Result { CLICKED = 0, CLOSED = 1, SHOW_FAILED = 2, NOT_POSSIBLE_TO_SHOW = 3, NOT_LOADED = 4 }
}
