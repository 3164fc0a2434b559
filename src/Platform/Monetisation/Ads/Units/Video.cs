namespace Pexmora.Promotion;

public abstract class Video
{
    /// What a showing ends with.
    public enum Result { COMPLETE_SHOW = 0, USER_CANCELED = 1, SHOW_FAILED = 2, NOT_POSSIBLE_TO_SHOW = 3, LOAD_TIMEOUT = 4 }
}
