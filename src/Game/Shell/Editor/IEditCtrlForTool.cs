namespace Tessaro.LevelEditor;

public interface IEditCtrlForTool
{
    /// What is painted; none before a tool was chosen.
    Tile? GetCurrentTile();
}
