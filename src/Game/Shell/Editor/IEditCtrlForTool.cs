namespace Tessaro.LevelEditor;

public interface IEditCtrlForTool
{
    /// <summary>What is painted; none before a tool was chosen.</summary>
    Tile? GetCurrentTile();
}
