using System.Diagnostics;

namespace Fennoway.Engine;

public enum LogKind { Plain, Warning, Error, Assertion, Exception }

/// <summary>One line of the log, as the notification tells it.</summary>
public readonly record struct LogLine(LogKind Kind, string Text, string Stack);

/// <summary>The engine's log. Any thread may write.</summary>
[StackTraceHidden]
public static class Log
{
    internal sealed class State
    {
        public LogFile? File;
        public LogKind Least;
        public bool ShowsPlain;
        public readonly HashSet<LogKind> WithStack = [LogKind.Warning, LogKind.Error, LogKind.Assertion];
        public event Action<LogLine>? Written;
        public void Raise(LogLine line) => Written?.Invoke(line);
    }

    [ThreadStatic] static bool telling;

    /// <summary>Called on the thread that wrote; a line written inside it is not told again.</summary>
    public static event Action<LogLine> Written
    {
        add => Run.Get<State>().Written += value;
        remove => Run.Get<State>().Written -= value;
    }

    /// <summary>Lines below that kind are not written.</summary>
    public static LogKind Least { get => Run.Get<State>().Least; set => Run.Get<State>().Least = value; }

    /// <summary>Plain lines are for who tests: the terminal has them only on demand, the file always.</summary>
    public static bool ShowsPlain { get => Run.Get<State>().ShowsPlain; set => Run.Get<State>().ShowsPlain = value; }

    /// <summary>Whether lines of a kind tell who wrote them.</summary>
    public static void KeepStack(LogKind kind, bool isKept)
    {
        var kinds = Run.Get<State>().WithStack;
        if (isKept) kinds.Add(kind);
        else kinds.Remove(kind);
    }

    public static void Plain(string text) => Write(LogKind.Plain, text);
    public static void Warning(string text) => Write(LogKind.Warning, text);
    public static void Error(string text) => Write(LogKind.Error, text);
    public static void Exception(Exception e) => Write(LogKind.Exception, $"{e.GetType().Name}: {e.Message}", e.ToString());

    public static void Write(LogKind kind, string text, string stack = "")
    {
        if (kind < Least) return;
        var full = stack.Length > 0 ? stack : text;
        if (kind != LogKind.Plain) Console.Error.WriteLine(full);
        else if (ShowsPlain) Console.WriteLine(full);
        Run.Get<State>().File?.Write(Clock.Now, kind, full);
        if (telling) return;
        telling = true;
        try
        {
            var state = Run.Get<State>();
            if (stack.Length == 0 && state.WithStack.Contains(kind)) stack = new StackTrace(true).ToString();
            state.Raise(new LogLine(kind, text, stack));
        }
        catch (Exception e) { Console.Error.WriteLine(e); } // whoever listens must not bring down who writes
        finally { telling = false; }
    }
}
