using Tessaro;

namespace Pages;

/// Which level the play page opens.
public sealed class PlayPageParam
{
    /// Counted from 0, as the phase.
    public int levelIndex;
    public int phaseIndex;
    /// Applied at the start of every phase; they are paid for already.
    public BoosterIndex[] selectedBoosters = [];
    /// The level editor tries it out.
    public bool fromEdit;
    /// The board as it stands in the editor, saved or not.
    public Level? edited;
}
