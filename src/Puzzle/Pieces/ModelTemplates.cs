namespace Tessaro;

/// <summary>Ready-made contents of a tile: the level editor's palette, and the piece that a spawner puts out. Every read makes new ones.</summary>
public static class ModelTemplates
{
    public static IEnumerable<ColorIndex> AllColors => Constants.UsableColors.Append(ColorIndex.Random);

    public static EntityModel NormalEntityModel(ColorIndex color) => Model(EntityIndex.NormalPiece, Layer.Piece, color);

    public static Tile[] TileToolModel => [ToTile(isOpened: true), ToTile(isOpened: false)];

    public static Tile[] NormalToolModels => [.. AllColors.Select(color => ToTile(NormalEntityModel(color)))];

    public static Tile[] CoverToolModels =>
    [
        ToTile(Model(EntityIndex.InvisibleCover, Layer.Cover)),
        ToTile(Model(EntityIndex.VisibleCover, Layer.Cover)),
    ];

    public static Tile[] GoalToolModels =>
    [
        ToTile(Model(EntityIndex.SpawnerPiece, Layer.Piece)),
        ToTile(Sinker(look: 0, length: 2)),
        ToTile(Sinker(look: 1, length: 3)),
    ];

    public static Tile[] LockToolModels =>
    [
        ToTile(Lock(look: 0, isKey: true)),
        ToTile(Lock(look: 0, isKey: false)),
        ToTile(Lock(look: 1, isKey: true)),
        ToTile(Lock(look: 1, isKey: false)),
    ];

    /// <summary>The durability lets the direction keys act on whatever tile it stands.</summary>
    static EntityModel Sinker(int look, int length)
    {
        var model = Model(EntityIndex.SinkerPiece, Layer.Piece);
        (model.displayType, model.durability) = (look, -1);
        model.commonStringParam = Json.Write(new SinkerPiece.Parameter(-1, length));
        return model;
    }

    static EntityModel Lock(int look, bool isKey)
    {
        var model = Model(EntityIndex.LockPanel, Layer.Panel);
        (model.displayType, model.commonBoolParam) = (look, isKey);
        return model;
    }

    static EntityModel Model(EntityIndex index, Layer layer, ColorIndex color = ColorIndex.None) =>
        new() { index = index, layer = layer, color = color };

    static Tile ToTile(EntityModel content) => new(new TileModel { isOpened = true, entityModels = [content] });
    static Tile ToTile(bool isOpened) => new(new TileModel { isOpened = isOpened });
}
