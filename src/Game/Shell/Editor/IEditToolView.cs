namespace Tessaro.LevelEditor;

/// <summary>One tool of the palette, or the preview of the chosen one.</summary>
public interface IEditToolView
{
    void Initialize(EditTool editTool, EditView view, Tile tile);
    Node Node { get; }
    Tile Tile { get; }
}
