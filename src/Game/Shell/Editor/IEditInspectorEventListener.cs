namespace Tessaro;

/// <summary>Whoever holds the level that is edited.</summary>
public interface IEditInspectorEventListener
{
    void MakeLevel1();
    void LoadLevel(Level getLevel);
    void SetColorCandidates(List<ColorIndex> colorCandidates);
    /// <summary>None before the first one was loaded.</summary>
    Level? CurrentLevel { get; }
    void ResizeBoard(int boardHeight, int boardWidth);
    void ChangeAllEmptyInfoRandom();
}
