namespace Tessaro.LevelEditor;

public interface IEditCtrlForView
{
    void UpdateBoard(Tile[] tiles);
    void UpdateBoard(Tile tile);
    void ChangeBoardOnTargets(List<Tile> targetTiles);
}
