using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using KestromPlatform.Diagnostics;

namespace CloningExtension;

/// <summary>Whole objects with their private fields as Base64 text. Reading builds the asked type and the types its fields declare,
/// never one that the text names. Nothing uses it yet.</summary>
public static class PrefsSerializer
{
    static readonly JsonSerializerOptions FieldsOnly = new()
    {
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { TakeFields } },
    };

    public static void Save(string prefKey, object serializableObject)
    {
        Debugger.Assert(serializableObject != null, "PrefsSerializer.Save SerializableObject instance is null");
        SettingsStore.SetString(prefKey, Encode(serializableObject));
    }

    public static T? Load<T>(string prefKey) => SettingsStore.Has(prefKey) ? Decode<T>(SettingsStore.GetString(prefKey)) : default;

    public static string Encode(object? serializableObject) =>
        Convert.ToBase64String(JsonSerializer.SerializeToUtf8Bytes(serializableObject, FieldsOnly));

    public static T? Decode<T>(string serialized) => JsonSerializer.Deserialize<T>(Convert.FromBase64String(serialized), FieldsOnly);

    static void TakeFields(JsonTypeInfo info)
    {
        if (info.Kind != JsonTypeInfoKind.Object || info.Type == typeof(object)) return;
        info.Properties.Clear();
        info.CreateObject = () => RuntimeHelpers.GetUninitializedObject(info.Type);
        foreach (var field in info.Type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var property = info.CreateJsonPropertyInfo(field.FieldType, field.Name);
            property.Get = field.GetValue;
            property.Set = field.SetValue;
            info.Properties.Add(property);
        }
    }
}
