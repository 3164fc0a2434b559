using System.Numerics;

namespace Tessaro.LevelEditor;

// The palette from top to bottom: what is chosen, the tools by kind, and what the hands can do.
public sealed partial class EditTool
{
    public const float PaletteWidth = 484, PaletteHeight = 1500;
    const float Pitch = 82, Left = 40;
    static readonly Color Slot = Color.Of("#E3E9FB"), Chosen = Color.Of(Tone.Yellow.Bottom);

    Label chosenName = null!, chosenHint = null!;

    public static EditTool Build()
    {
        var root = Kit.Plate(PaletteWidth, PaletteHeight, Tone.Cream, 46, 12, Shade.Panel).Node;
        var tool = root.Add<EditTool>();
        tool.Furnish();
        return tool;
    }

    void Furnish()
    {
        previewRoot = Kit.Box(Constants.CellSize, Constants.CellSize);
        previewRoot.LocalScale = new Vector3(1.7f);
        chosenName = Kit.Bold("", 38, room: 236, align: TextAlign.Left);
        chosenHint = Kit.Text("", 26, Kit.Soft, align: TextAlign.Left);
        Node.Holds(
            Kit.Well(164, 164).At(124, -116, Side.UpperLeft).Holds(previewRoot),
            chosenName.At(226, -88, Side.UpperLeft),
            chosenHint.At(226, -148, Side.UpperLeft),
            tilePanel = Panel("Ground", Left, 226, [ToolTileView.Build(), ToolTileView.Build()]),
            spawnerEntityPanel = Panel("Covers", Left + 2.5f * Pitch, 226, Pieces(EntityIndex.InvisibleCover, EntityIndex.VisibleCover)),
            normalEntityPanel = Panel("Karts", Left, 372, [.. ModelTemplates.AllColors.Select(_ => ToolEntityView.Build(EntityIndex.NormalPiece))]),
            goalEntityPanel = Panel("Garage and trucks", Left, 606, Pieces(EntityIndex.SpawnerPiece, EntityIndex.SinkerPiece, EntityIndex.SinkerPiece)),
            lockEntityPanel = Panel("Keys and barriers", Left, 752, Pieces([.. Enumerable.Repeat(EntityIndex.LockPanel, 4)])),
            Hints().At(0, -1192, Side.Top));
    }

    static Node[] Pieces(params EntityIndex[] kinds) => [.. kinds.Select(ToolEntityView.Build)];

    /// <summary>A heading, and slots in rows of five.</summary>
    static Node Panel(string name, float left, float top, Node[] tools)
    {
        var panel = Kit.Box(0, 0, Kit.Bold(name, 28, Kit.Soft, align: TextAlign.Left).At(0, -18)).At(left, -top, Side.UpperLeft);
        panel.Name = name;
        for (var i = 0; i < tools.Length; i++)
            panel.Holds(Kit.Field(Pitch - 4, Pitch - 4, Slot, 18).Holds(tools[i]).At(i % 5 * Pitch + 38, -82 - i / 5 * Pitch));
        return panel;
    }

    static Node Hints()
    {
        (string Hand, string Does)[] hints =
        [
            ("Left button", "paints"), ("Right button", "clears"), ("Wheel", "karts in a garage"),
            ("1  2  3  4", "turns up, right, down, left"), ("[  ]", "level before, next level"), ("Ctrl S", "saves"),
        ];
        var all = Kit.Field(420, 500, Slot, 30).Node;
        for (var i = 0; i < hints.Length; i++)
            all.Holds(
                Kit.Bold(hints[i].Hand, 27, align: TextAlign.Left).At(24, -42 - i * 78, Side.UpperLeft),
                Kit.Text(hints[i].Does, 27, Kit.Soft, align: TextAlign.Left).At(24, -75 - i * 78, Side.UpperLeft));
        return all;
    }

    void MarkChosen(IEditToolView toolView)
    {
        foreach (var tool in allTiles) tool.Node.Parent!.Get<Image>()!.Color = tool == toolView ? Chosen : Slot;
        chosenName.Text = NameOf(toolView.Tile);
        chosenHint.Text = toolView.Tile.Piece switch
        {
            SpawnerPiece => "Wheel and keys\nchange it here, too",
            SinkerPiece => "The keys turn it\nhere, too",
            _ => "",
        };
    }

    static string NameOf(Tile tile) => tile.Entities.Values.FirstOrDefault() switch
    {
        null => tile.IsOpened ? "Open tile" : "Closed tile",
        NormalPiece { Color: ColorIndex.Random } => "Kart of any colour",
        NormalPiece { Color: ColorIndex.Blgr } => "Turquoise kart",
        NormalPiece kart => $"{kart.Color} kart",
        SpawnerPiece => "Garage",
        SinkerPiece { Length: 2 } => "Tow truck",
        SinkerPiece => "Tank truck",
        LockPanel { IsKey: true } => "Key",
        LockPanel => "Barrier",
        InvisibleCover => "Box",
        _ => "Cone",
    };
}
