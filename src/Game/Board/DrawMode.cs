namespace Tessaro;

/// <summary>Where a piece or a cell is shown: on the board that is played, on the level editor's board, or as one of the editor's tools.</summary>
public enum DrawMode { Game = 0, Editor = 1, EditorTool = 2 }
