namespace Fennoway.Engine;

/// <summary>The way to the phone's own classes, by their names. A desktop has none, so small stand-ins answer, and every call is written
/// down.</summary>
public static class Phone
{
    const int MostCalls = 1000;

    sealed class State
    {
        public readonly Dictionary<string, PhoneClass> Classes = [];
        public readonly Queue<PhoneCall> Calls = new();
        public bool HasUsual;
    }

    static State My => Run.Get<State>();

    /// <summary>The latest calls, the oldest first.</summary>
    public static IReadOnlyCollection<PhoneCall> Calls => My.Calls;

    /// <summary>The class itself, for its static methods and fields.</summary>
    public static PhoneObject Class(string name) => Known(name).Statics;

    public static PhoneObject New(string name, params object?[] arguments)
    {
        var made = Known(name).New();
        Record(new PhoneCall(name, "new", arguments));
        return made;
    }

    /// <summary>The screen of the running app, which many calls ask for.</summary>
    public static PhoneObject Activity => Class(PhoneClasses.Activity);

    /// <summary>The stand-in of that name, to give it answers; made when there is none.</summary>
    public static PhoneClass StandIn(string name)
    {
        var my = My;
        if (!my.HasUsual)
        {
            my.HasUsual = true;
            PhoneClasses.AddUsual();
        }
        return my.Classes.TryGetValue(name, out var known) ? known : my.Classes[name] = new PhoneClass(name);
    }

    internal static void Record(PhoneCall call) => My.Calls.AddLatest(call, MostCalls);

    static PhoneClass Known(string name)
    {
        var standIn = StandIn(name);
        return standIn.IsEmpty ? throw new PhoneException($"This device has no class {name}") : standIn;
    }
}

/// <summary>A call that the phone refuses.</summary>
public sealed class PhoneException(string message) : Exception(message);

public sealed record PhoneCall(string Class, string Method, object?[] Arguments)
{
    public override string ToString() => $"{Class}.{Method}({string.Join(", ", Arguments)})";
}
