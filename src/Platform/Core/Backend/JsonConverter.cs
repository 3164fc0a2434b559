using System.Diagnostics.CodeAnalysis;

namespace KestromPlatform.KelvarConfig;

public static class JsonConverter
{
    public static string Serialize(object? value) => Json.Write(value);
    public static string SerializePretty(object? value) => Json.Write(value, indented: true);
    [return: MaybeNull]
    public static T Deserialize<T>(string text) => Json.Read<T>(text);
}
