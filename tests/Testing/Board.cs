using Tessaro;

namespace Fennoway.Testing;

/// <summary>Boards as text: the last line is row 0, cells stand apart by blanks, and what the text doesn't reach is closed.
///   .  free       #  closed      r o y g b n p  karts, capitals under a cone, with ' under a box     ?  kart without a colour
///   *  key        =  barrier     @  goal        v2  garage facing down with two karts                tv2  truck of two cells, likewise</summary>
public static class Board
{
    const string Colors = "roygbnp";
    const string Directions = "^>v<";

    public static Level Level(string text, string candidates = "rgb")
    {
        var level = new Level { colorCandidates = [.. candidates.Select(Color)] };
        foreach (var tile in level.tiles) tile.isOpened = false;
        var rows = text.Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Reverse().ToArray();
        for (var y = 0; y < rows.Length; y++)
        {
            var cells = rows[y].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var x = 0; x < cells.Length; x++) Fill(level.tiles[x + 8 * y], cells[x]);
        }
        return level;
    }

    static void Fill(TileModel tile, string cell)
    {
        tile.isOpened = cell != "#";
        tile.entityModels.AddRange(Content(cell).Select(model => model.Clone()));
    }

    static IEnumerable<EntityModel> Content(string cell) => cell switch
    {
        "." or "#" => [],
        "*" => [Only(ModelTemplates.LockToolModels[0])],
        "=" => [Only(ModelTemplates.LockToolModels[1])],
        "@" => [new EntityModel { index = EntityIndex.GoalPiece, layer = Layer.Piece, color = ColorIndex.None }],
        ['t', var way, var length] => [Truck(way, length - '0')],
        [var way, var count] when Directions.Contains(way) => [Garage(way, count - '0')],
        [var kart, '\''] => [ModelTemplates.NormalEntityModel(Color(kart)), Only(ModelTemplates.CoverToolModels[0])],
        [var kart] when char.IsUpper(kart) => [ModelTemplates.NormalEntityModel(Color(kart)), Only(ModelTemplates.CoverToolModels[1])],
        [var kart] => [ModelTemplates.NormalEntityModel(Color(kart))],
        _ => throw new ArgumentException($"No cell is written {cell}"),
    };

    static EntityModel Garage(char way, int count)
    {
        var model = Only(ModelTemplates.GoalToolModels[0]);
        (model.durability, model.commonIntParam) = (count, Directions.IndexOf(way));
        return model;
    }

    static EntityModel Truck(char way, int length)
    {
        var model = Only(ModelTemplates.GoalToolModels[length - 1]);
        model.commonIntParam = Directions.IndexOf(way);
        return model;
    }

    static EntityModel Only(Tile tile) => tile.Model.entityModels[0];

    public static ColorIndex Color(char letter) => letter == '?' ? ColorIndex.Random : (ColorIndex)Colors.IndexOf(char.ToLower(letter));

    /// <summary>A kart's letter, "@" for a goal.</summary>
    public static char Letter(Entity entity) => entity is GoalPiece ? '@' : Colors[(int)entity.Color];

    public static string Text(IEnumerable<Entity> row) => string.Concat(row.Select(Letter));
}
