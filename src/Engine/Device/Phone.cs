namespace Fennoway.Engine;

/// A call to one of the phone's own classes, or of a plugin on it.
public sealed record PhoneCall(string Class, string Method, object?[] Arguments);

/// The phone's own classes. A desktop has none: each call is written down and answered by a small stand-in.
public static class Phone
{
    const int MostCalls = 1000;

    sealed class State
    {
        public readonly Dictionary<(string, string), Func<object?[], object?>> StandIns = [];
        public readonly Queue<PhoneCall> Calls = new();
    }

    static State My => Run.Get<State>();

    /// The latest calls, the oldest first.
    public static IReadOnlyCollection<PhoneCall> Calls => My.Calls;

    /// What a method does from now on. The game sets one for each that it calls; a test may put its own in the place.
    public static void StandIn(string type, string method, Func<object?[], object?> answer) => My.StandIns[(type, method)] = answer;

    /// Without a stand-in nothing happens.
    public static void Call(string type, string method, params object?[] arguments) => Call<object>(type, method, arguments);

    public static T? Call<T>(string type, string method, params object?[] arguments)
    {
        if (My.Calls.Count == MostCalls) My.Calls.Dequeue();
        My.Calls.Enqueue(new PhoneCall(type, method, arguments));
        return My.StandIns.TryGetValue((type, method), out var answer) && answer(arguments) is T value ? value : default;
    }
}
