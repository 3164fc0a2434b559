using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Fennoway.Game;

/// <summary>How records lie in the settings store: indented, without what is null. A value of a derived type carries that type's name, and
/// only types of the game are made from such a name.</summary>
static class StoredJson
{
    const string HouseName = "Fennoway";

    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        WriteIndented = true,
        AllowOutOfOrderMetadataProperties = true,
        ReferenceHandler = ReferenceHandler.IgnoreCycles,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NameDerivedTypes } },
    };

    static void NameDerivedTypes(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object || info.Type.IsSealed || !IsOurs(info.Type)) return;
        var derived = info.Type.Assembly.GetTypes().Where(type => type.IsSubclassOf(info.Type) && !type.IsAbstract && !type.ContainsGenericParameters);
        var names = new JsonPolymorphismOptions { TypeDiscriminatorPropertyName = "$type" };
        foreach (var type in derived) names.DerivedTypes.Add(new JsonDerivedType(type, type.FullName!));
        if (names.DerivedTypes.Count > 0) info.PolymorphismOptions = names;
    }

    static bool IsOurs(Type type) => type.Assembly.GetName().Name!.StartsWith(HouseName, StringComparison.Ordinal);
}
