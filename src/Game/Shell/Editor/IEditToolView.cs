namespace Tessaro.LevelEditor;

/// One tool of the palette, or the preview of the chosen one.
public interface IEditToolView
{
    void Initialize(EditTool editTool, EditView view, Tile tile);
    Node Node { get; }
    Tile Tile { get; }
}
