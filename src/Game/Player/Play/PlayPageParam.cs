using Tessaro;

namespace Pages;

/// <summary>Which level the play page opens.</summary>
public sealed class PlayPageParam
{
    /// <summary>Counted from 0, as the phase.</summary>
    public int levelIndex;
    public int phaseIndex;
    /// <summary>Applied at the start of every phase; they are paid for already.</summary>
    public BoosterIndex[] selectedBoosters = [];
    /// <summary>The level editor tries it out.</summary>
    public bool fromEdit;
    /// <summary>The board as it stands in the editor, saved or not.</summary>
    public Level? edited;
}
