using System.Numerics;

namespace Tessaro;

/// <summary>Plants the garden around a board: trees in small groups with grass between them. The same board always gets the same garden.</summary>
sealed class Gardener(Func<Vector2, bool> isLawn, Random dice)
{
    readonly record struct Plant(string Name, Vector2 Place, float Scale);

    /// <summary>Between two groups.</summary>
    const float Apart = 185;
    const float TreeRadius = 36, BushRadius = 16, FlowersRadius = 20;
    /// <summary>From the outer side of the kerb.</summary>
    const float Border = 9;

    static readonly string[] Trees = ["tree-a", "tree-b", "tree-a", "tree-b", "tree-pink"];

    readonly List<(Vector2 Place, float Radius)> taken = [];
    readonly List<Vector2> groups = [];
    readonly List<Plant> plants = [];

    /// <summary>Keeps a place free for what comes there.</summary>
    public void Spare(Vector2 place, float radius) => taken.Add((place, radius));

    /// <summary>A group that is there already.</summary>
    public void Respect(Vector2 place, float radius)
    {
        Spare(place, radius);
        groups.Add(place);
    }

    /// <summary>What has its own place.</summary>
    public void Put(string name, Vector2 place, float scale, float radius)
    {
        Respect(place, radius);
        plants.Add(new Plant(name, place, scale));
    }

    /// <summary>Tries the places in any order; the largest tree that has room there leads its group. None is quite like the other.</summary>
    public void PlantGroups(IEnumerable<Vector2> places)
    {
        foreach (var place in places.OrderBy(_ => dice.Next()).ToArray())
        {
            if (groups.Exists(other => Vector2.Distance(other, place) < Apart)) continue;
            var size = 0.88f + 0.24f * dice.NextSingle();
            foreach (var scale in new[] { 1.15f * size, 0.95f * size, 0.76f * size })
            {
                if (!TryPlant(Trees[dice.Next(Trees.Length)], place, scale, TreeRadius)) continue;
                groups.Add(place);
                if (dice.Next(3) == 0) PlantBeside(place, scale, Trees[dice.Next(Trees.Length)], 0.72f, TreeRadius);
                PlantBeside(place, scale, "bush", 0.85f, BushRadius);
                if (dice.Next(2) == 0) PlantBeside(place, scale, "bush", 0.7f, BushRadius);
                break;
            }
        }
    }

    void PlantBeside(Vector2 place, float scale, string name, float itsScale, float itsRadius)
    {
        var distance = TreeRadius * scale + itsRadius * itsScale + 2;
        var start = dice.NextSingle() * MathF.Tau;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(start + i * MathF.Tau / 8);
            if (TryPlant(name, place + new Vector2(cos, sin) * distance, itsScale, itsRadius)) return;
        }
    }

    public void PlantFlowers(IEnumerable<Vector2> places)
    {
        foreach (var place in places.OrderBy(_ => dice.Next()).ToArray())
        {
            if (plants.Exists(other => Plants.IsFlowers(other.Name) && Vector2.Distance(other.Place, place) < Apart * 0.9f)) continue;
            TryPlant(dice.Next(2) == 0 ? "flowers" : "flowers-pink", place, 1.35f, FlowersRadius);
        }
    }

    bool TryPlant(string name, Vector2 place, float scale, float radius)
    {
        radius *= scale;
        if (taken.Exists(other => Vector2.Distance(other.Place, place) < other.Radius + radius) || !HasRoom(place, radius + Border)) return false;
        taken.Add((place, radius));
        plants.Add(new Plant(name, place, scale));
        return true;
    }

    bool HasRoom(Vector2 place, float radius)
    {
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            if (!isLawn(place + new Vector2(cos, sin) * radius)) return false;
        }
        return true;
    }

    /// <summary>What stands further down is nearer to the viewer.</summary>
    public void Paint(SkiaSharp.SKCanvas canvas, ThemeType theme)
    {
        foreach (var (name, place, scale) in plants.OrderBy(plant => plant.Place.Y)) Plants.Paint(canvas, name, place, scale, theme);
    }
}
