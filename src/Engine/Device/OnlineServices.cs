namespace Fennoway.Engine;

/// <summary>Stands in for the online services of an engine's maker, which count what games sell. Nothing leaves this device: it remembers the
/// latest of what it is told.</summary>
public static class OnlineServices
{
    const int Most = 100;

    public sealed record Sale(string ProductId, decimal Price, string Currency, string TransactionId);

    sealed class State
    {
        public readonly Queue<Sale> Sales = [];
        public string Environment = "";
    }

    public static string Environment => Run.Get<State>().Environment;
    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<Sale> Sales => Run.Get<State>().Sales;

    public static Task StartAsync(string environment)
    {
        Run.Get<State>().Environment = environment;
        return Task.CompletedTask;
    }

    public static void Tell(Sale sale) => Run.Get<State>().Sales.AddLatest(sale, Most);
}
