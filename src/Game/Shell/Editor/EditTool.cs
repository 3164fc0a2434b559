using System.Numerics;

namespace Tessaro.LevelEditor;

/// <summary>The palette, and a large preview of the chosen tool.</summary>
public sealed partial class EditTool : Component, IEditCtrlForTool
{
    public const string PreviewName = "Preview";

    readonly List<IEditToolView> allTiles = [];
    Node tilePanel = null!, normalEntityPanel = null!, spawnerEntityPanel = null!, goalEntityPanel = null!, lockEntityPanel = null!, previewRoot = null!;

    public IEditToolView? CurrentToolView { get; private set; }
    public EditView View { get; private set; } = null!;

    public Tile? GetCurrentTile() => CurrentToolView?.Tile;

    public void Initialize(EditView view)
    {
        View = view;
        allTiles.Clear();
        (Node Panel, Tile[] Tools)[] panels =
        [
            (tilePanel, ModelTemplates.TileToolModel),
            (normalEntityPanel, ModelTemplates.NormalToolModels),
            (spawnerEntityPanel, ModelTemplates.CoverToolModels),
            (goalEntityPanel, ModelTemplates.GoalToolModels),
            (lockEntityPanel, ModelTemplates.LockToolModels),
        ];
        foreach (var (panel, tools) in panels)
            foreach (var (toolView, tile) in panel.AllBelow<IEditToolView>().Zip(tools))
            {
                toolView.Initialize(this, view, tile);
                allTiles.Add(toolView);
            }
    }

    public void OnClickToolTile(IEditToolView toolView)
    {
        if (toolView == CurrentToolView) return;
        CurrentToolView?.Node.DestroyNow();
        var preview = toolView.Node.Copy(previewRoot);
        CurrentToolView = preview.Get<IEditToolView>()!;
        CurrentToolView.Initialize(this, View, toolView.Tile);
        preview.Name = PreviewName;
        preview.Get<Button>()!.IsInteractable = false;
        preview.Fill();
        preview.LocalPosition = Vector3.Zero;
        MarkChosen(toolView);
    }
}
