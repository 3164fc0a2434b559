using KestromModule.SimpleJsonStandard;

namespace KestromModule.SimpleJsonBase;

/// <summary>Objects to JSON and back for the platform layer, by whatever serializer is set.</summary>
public static class SimpleJsonConverter
{
    sealed class State { public ISimpleJsonSerializer? Serializer; }

    public static ISimpleJsonSerializer Serializer
    {
        get => Run.Get<State>().Serializer ??= new StandardSimpleJsonSerializer();
        set => Run.Get<State>().Serializer = value;
    }

    public static string Serialize(object? o) => Serializer.Serialize(o);
    public static T? Deserialize<T>(string jsonString) => Serializer.Deserialize<T>(jsonString);
}
