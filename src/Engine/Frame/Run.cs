using System.Collections.Concurrent;

namespace Fennoway.Engine;

/// <summary>One life of the program. Static faces keep their state here, so that a new run starts truly fresh.</summary>
public sealed class Run
{
    static readonly Lock Gate = new();
    static volatile Run? current;
    readonly ConcurrentDictionary<Type, object> states = new();

    /// <summary>The run that all threads see; without a host the first call makes a plain one.</summary>
    public static Run Current
    {
        get
        {
            if (current is { } run) return run;
            lock (Gate) return current ??= new Run();
        }
    }

    /// <summary>Drops the current run with all its state and begins another.</summary>
    public static Run Begin()
    {
        lock (Gate) return current = new Run();
    }

    /// <summary>The one T of this run, made on first use. Its constructor may call nothing else.</summary>
    public static T Get<T>() where T : class, new()
    {
        var run = Current;
        if (Last<T>.Of is { } last && last.Run == run) return last.State;
        var state = (T)run.states.GetOrAdd(typeof(T), static _ => new T());
        Last<T>.Of = new Entry<T>(run, state);
        return state;
    }

    internal void Set<T>(T state) where T : class => states[typeof(T)] = state;

    sealed record Entry<T>(Run Run, T State);
    static class Last<T> { public static Entry<T>? Of; }
}
