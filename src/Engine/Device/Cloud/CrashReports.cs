namespace Fennoway.Engine;

/// <summary>Stands in for the service to which apps report what went wrong. The reports stay here, with the lines that led to them.
/// Any thread may write.</summary>
public static class CrashReports
{
    const int MostLines = 256, MostReports = 100;

    sealed class State
    {
        public readonly Lock Guard = new();
        public readonly Queue<string> Lines = [];
        public readonly Queue<Exception> Reports = [];
        public readonly Dictionary<string, string> Keys = [];
    }

    static State My => Run.Get<State>();

    /// <summary>The latest ones, the oldest first.</summary>
    public static string[] Lines => Look(my => my.Lines.ToArray());
    public static Exception[] Reports => Look(my => my.Reports.ToArray());
    /// <summary>Who plays what, in the words of the app.</summary>
    public static KeyValuePair<string, string>[] Keys => Look(my => my.Keys.ToArray());

    public static void SetKey(string key, string value) => Look(my => my.Keys[key] = value);
    public static void Write(string line) => Look(my => Add(my.Lines, line, MostLines));
    /// <summary>Of something that the app has survived.</summary>
    public static void Report(Exception failure) => Look(my => Add(my.Reports, failure, MostReports));

    static T Look<T>(Func<State, T> look)
    {
        var my = My;
        lock (my.Guard) return look(my);
    }

    static bool Add<T>(Queue<T> queue, T item, int most)
    {
        queue.AddLatest(item, most);
        return true;
    }
}
