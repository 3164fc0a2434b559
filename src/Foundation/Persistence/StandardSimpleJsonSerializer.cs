using KestromModule.SimpleJsonBase;

namespace KestromModule.SimpleJsonStandard;

public sealed class StandardSimpleJsonSerializer : ISimpleJsonSerializer
{
    public string Serialize(object? o) => Json.Write(o);
    public string SerializePretty(object? o) => Json.Write(o, indented: true);
    public T? Deserialize<T>(string jsonString) => Json.Read<T>(jsonString);
}
