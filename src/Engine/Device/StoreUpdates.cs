namespace Fennoway.Engine;

/// <summary>A flexible one loads while the player goes on, an immediate one keeps them until it is done.</summary>
public enum StoreUpdateKind { Flexible, Immediate }

/// <summary>Stands in for the app store where it offers a newer version of the game. There is no store here, so it answers as a test tells
/// it.</summary>
public static class StoreUpdates
{
    sealed class State
    {
        public Func<Task<int?>> Ask = () => Task.FromResult<int?>(null);
        public readonly List<StoreUpdateKind> Shown = [];
    }

    /// <summary>The code of the version that the store has. None where it does not say.</summary>
    public static Task<int?> AskVersionCodeAsync() => Run.Get<State>().Ask();
    public static void AnswerVersionCode(Func<Task<int?>> answer) => Run.Get<State>().Ask = answer;

    /// <summary>The store's own screen. It ends when the player has chosen.</summary>
    public static Task ShowAsync(StoreUpdateKind kind)
    {
        Run.Get<State>().Shown.Add(kind);
        return Task.CompletedTask;
    }

    public static IReadOnlyList<StoreUpdateKind> Shown => Run.Get<State>().Shown;
}
