namespace Fennoway.Engine;

/// <summary>Stands in for the kit that finds out which advertisement has brought a player, and what they are worth. Nothing leaves this device:
/// the kit remembers the latest of what it is told.</summary>
public static class Attribution
{
    const int Most = 1000;

    sealed class State
    {
        public readonly Queue<OutsideEvent> Events = [];
        public readonly Queue<AdIncome> Incomes = [];
        public Action<IReadOnlyDictionary<string, string?>>? Found;
        public string AppId = "", UninstallToken = "";
        public bool IsRunning, CountsIncome;
    }

    static State My => Run.Get<State>();

    /// <summary>By which it knows the installation.</summary>
    public static string DeviceId => "no-attribution-" + Device.Info.VendorId;
    public static bool IsRunning => My.IsRunning;
    public static string AppId => My.AppId;
    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<OutsideEvent> Events => My.Events;
    public static IReadOnlyCollection<AdIncome> Incomes => My.Incomes;
    /// <summary>Where a silent note would find out that the game is gone.</summary>
    public static string UninstallToken { get => My.UninstallToken; set => My.UninstallToken = value; }

    /// <param name="found">Hears what brought the player.</param>
    public static void Start(string developerKey, string appId, Action<IReadOnlyDictionary<string, string?>>? found) =>
        (My.AppId, My.Found, My.IsRunning) = (appId, found, true);

    public static void Stop() => My.IsRunning = false;

    public static void Tell(OutsideEvent told)
    {
        if (IsRunning) My.Events.AddLatest(told, Most);
    }

    /// <summary>From then on it takes what advertisements have earned.</summary>
    public static void StartIncome() => My.CountsIncome = true;

    public static void Tell(AdIncome income)
    {
        if (My.CountsIncome) My.Incomes.AddLatest(income, Most);
    }

    /// <summary>Nobody finds anything out here, so whoever tests says it.</summary>
    public static void Bring(IReadOnlyDictionary<string, string?> campaign) => My.Found?.Invoke(campaign);
}
