namespace Fennoway.Levels;

/// <summary>Makes the level of a drawing.</summary>
static class BoardWriter
{
    /// <summary>`spawns` karts come out of the garages, shared among them.</summary>
    public static Level ToLevel(Drawing drawing, int spawns, ColorIndex[] colors, bool isHard)
    {
        var level = new Level { colorCandidates = colors, isHard = isHard };
        var garages = drawing.Count(Sign.IsGarage);
        foreach (var (x, y) in Drawing.Places)
        {
            var tile = level.tiles[x + Drawing.Width * y];
            var sign = drawing[x, y];
            tile.isOpened = sign != Sign.Garden;
            tile.entityModels = [.. Content(drawing, x, y)];
            if (!Sign.IsGarage(sign)) continue;
            // Whole shares, the first garages take what is left over.
            var share = (spawns + garages - 1) / garages;
            tile.entityModels[0].durability = share;
            (spawns, garages) = (spawns - share, garages - 1);
        }
        return level;
    }

    static IEnumerable<EntityModel> Content(Drawing drawing, int x, int y) => drawing[x, y] switch
    {
        Sign.Kart => [Kart(ColorIndex.Random)],
        Sign.Coned => [Kart(ColorIndex.Random), Only(ModelTemplates.CoverToolModels[1])],
        Sign.Boxed => [Kart(ColorIndex.Random), Only(ModelTemplates.CoverToolModels[0])],
        Sign.Key => [Only(ModelTemplates.LockToolModels[0])],
        Sign.Barrier => [Only(ModelTemplates.LockToolModels[1])],
        var digit when char.IsDigit(digit) => [Kart((ColorIndex)(digit - '0'))],
        var garage when Sign.IsGarage(garage) => [Facing(Only(ModelTemplates.GoalToolModels[0]), Sign.Garages.IndexOf(garage))],
        var truck when Sign.IsTruck(truck) => Truck(drawing, x, y, Sign.Trucks.IndexOf(truck)),
        _ => [],
    };

    /// <summary>Only the last cell of a truck holds it; from there it reaches forward.</summary>
    static IEnumerable<EntityModel> Truck(Drawing drawing, int x, int y, int direction)
    {
        var (right, up) = Way.Of(direction);
        if (drawing[x - right, y - up] == drawing[x, y]) yield break;
        var length = 1;
        while (drawing[x + right * length, y + up * length] == drawing[x, y]) length++;
        if (length is < 2 or > 3) throw new InvalidDataException($"A truck of {length} cells in {drawing.Name} at {x}, {y}");
        yield return Facing(Only(ModelTemplates.GoalToolModels[length - 1]), direction);
    }

    static EntityModel Kart(ColorIndex color) => ModelTemplates.NormalEntityModel(color);
    static EntityModel Only(Tile tile) => tile.Model.entityModels[0];

    static EntityModel Facing(EntityModel model, int direction)
    {
        model.commonIntParam = direction;
        return model;
    }
}
