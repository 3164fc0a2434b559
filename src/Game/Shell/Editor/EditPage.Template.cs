using System.Numerics;
using Tessaro;
using Tessaro.LevelEditor;

namespace Pages;

public sealed partial class EditPage
{
    const float Width = 2080, BoardScale = 1.5f, BoardX = -8, BoardY = 22;

    public static Node Build()
    {
        var root = new Node(nameof(EditPage)).Fill();
        root.Add<Image>(ground => ground.Color = Color.Of("#C3DBFB"));
        root.Add<EditPage>().Furnish();
        return root;
    }

    void Furnish()
    {
        editInspector = Node.Add<EditInspector>();
        editTool = EditTool.Build();
        editPanel = EditPanel.Build();
        editPanel.PlayWanted += Play;
        var view = EditView.Build();
        editView = view.Get<EditView>()!;
        var gap = Kit.Field(Constants.Width * Constants.CellSize + 10, Constants.Height * Constants.CellSize + 10, Color.Of("#93A6D6"), 16);
        var board = Kit.Box(0, 0, gap, view, Rulers()).At(BoardX, BoardY);
        board.LocalScale = new Vector3(BoardScale);
        Node.Holds(Kit.Box(0, 0,
            editTool.At((EditTool.PaletteWidth - Width) / 2 + 24, 0),
            board,
            editPanel.At((Width - EditPanel.Width) / 2 - 24, 0)).Add<FitsScreen>(fits => fits.Width = Width));
    }

    /// <summary>The check names places by them.</summary>
    static Node Rulers()
    {
        var rulers = Kit.Box(Constants.Width * Constants.CellSize, Constants.Height * Constants.CellSize);
        for (var x = 0; x < Constants.Width; x++) rulers.Holds(Number(x).At((x + 0.5f) * Constants.CellSize, -18, Side.LowerLeft));
        for (var y = 0; y < Constants.Height; y++) rulers.Holds(Number(y).At(-18, (y + 0.5f) * Constants.CellSize, Side.LowerLeft));
        return rulers;
    }

    static Label Number(int number) => Kit.Bold($"{number}", 18, Kit.Soft);
}
