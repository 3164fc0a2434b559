namespace Tessaro;

/// Whoever holds the level that is edited.
public interface IEditInspectorEventListener
{
    void MakeLevel1();
    void LoadLevel(Level getLevel);
    void SetColorCandidates(List<ColorIndex> colorCandidates);
    /// None before the first one was loaded.
    Level? CurrentLevel { get; }
    void ResizeBoard(int boardHeight, int boardWidth);
    void ChangeAllEmptyInfoRandom();
}
