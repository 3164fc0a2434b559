namespace Fennoway.Engine;

/// <summary>Stands in for the vendor's kit that collects for an app in the cloud. Nothing leaves this device: the kit remembers what it is
/// told, and answers as a test wants it.</summary>
public static class CloudKit
{
    const int MostEvents = 1000;

    sealed class State
    {
        public Func<Task<bool>> Check = () => Task.FromResult(true);
        public readonly Dictionary<string, string> UserProperties = [];
        public readonly Queue<OutsideEvent> Events = [];
        public string UserId = "";
        public bool? IsCollecting;
        public bool IsClosed;
    }

    static State My => Run.Get<State>();

    /// <summary>Whether everything that it needs is on this device.</summary>
    public static Task<bool> CheckAsync() => My.Check();
    public static void AnswerCheck(Func<Task<bool>> answer) => My.Check = answer;

    // What is known of who plays.
    public static string UserId { get => My.UserId; set => My.UserId = value; }
    public static IReadOnlyDictionary<string, string> UserProperties => My.UserProperties;
    public static void SetUserProperty(string key, string value) => My.UserProperties[key] = value;

    /// <summary>None: as the kit does it by itself.</summary>
    public static bool? IsCollecting { get => My.IsCollecting; set => My.IsCollecting = value; }

    /// <summary>The latest, the oldest first.</summary>
    public static IReadOnlyCollection<OutsideEvent> Events => My.Events;

    public static void Tell(OutsideEvent told)
    {
        if (!My.IsClosed && IsCollecting != false) My.Events.AddLatest(told, MostEvents);
    }

    /// <summary>The game ends.</summary>
    public static void Close() => My.IsClosed = true;
}
