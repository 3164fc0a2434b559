namespace Fennoway.Engine;

/// Stands in for the kit that finds out which advertisement has brought a player, and what they are worth. Nothing leaves this device:
/// the kit remembers the latest of what it is told.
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

    /// By which it knows the installation.
    public static string DeviceId => "no-attribution-" + Device.Info.VendorId;
    public static bool IsRunning => My.IsRunning;
    public static string AppId => My.AppId;
    /// The oldest first.
    public static IReadOnlyCollection<OutsideEvent> Events => My.Events;
    public static IReadOnlyCollection<AdIncome> Incomes => My.Incomes;
    /// Where a silent note would find out that the game is gone.
    public static string UninstallToken { get => My.UninstallToken; set => My.UninstallToken = value; }

    /// <param name="found">Hears what brought the player.</param>
    public static void Start(string developerKey, string appId, Action<IReadOnlyDictionary<string, string?>>? found) =>
        (My.AppId, My.Found, My.IsRunning) = (appId, found, true);

    public static void Stop() => My.IsRunning = false;

    public static void Tell(OutsideEvent told)
    {
        if (IsRunning) My.Events.AddLatest(told, Most);
    }

    /// From then on it takes what advertisements have earned.
    public static void StartIncome() => My.CountsIncome = true;

    public static void Tell(AdIncome income)
    {
        if (My.CountsIncome) My.Incomes.AddLatest(income, Most);
    }

    /// Nobody finds anything out here, so whoever tests says it.
    public static void Bring(IReadOnlyDictionary<string, string?> campaign) => My.Found?.Invoke(campaign);
}
