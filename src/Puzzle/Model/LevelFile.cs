using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Tessaro;

/// <summary>The text form of a level: the stored fields by their names, enumerations as numbers, a line for each tile.</summary>
public static class LevelFile
{
    static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepStoredFields } },
    };

    /// <summary>Throws a JsonException when it is no level.</summary>
    public static LevelData Read(string text)
    {
        var data = JsonSerializer.Deserialize<LevelData>(text, Form);
        return data?.level?.tiles?.All(tile => tile?.entityModels?.TrueForAll(model => model != null) == true) == true ? data : throw new JsonException("It holds no level");
    }

    public static string Write(LevelData data)
    {
        var level = data.level;
        var tiles = string.Join(",\n", level.tiles.Select(tile => JsonSerializer.Serialize(tile, Form)));
        var colors = JsonSerializer.Serialize(level.colorCandidates, Form);
        var hard = level.isHard ? "true" : "false";
        return $$$"""{"level":{"tiles":[{{{"\n" + tiles + "\n"}}}],"colorCandidates":{{{colors}}},"isHard":{{{hard}}}}}""" + "\n";
    }

    static void KeepStoredFields(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not System.Reflection.FieldInfo) type.Properties.RemoveAt(i);

        // Most entities are plain karts: parameters that they don't use are left out, and read back as they were.
        if (type.Type != typeof(EntityModel)) return;
        foreach (var field in type.Properties)
            field.ShouldSerialize = static (_, value) => value is not (null or 0 or false or "");
    }
}
