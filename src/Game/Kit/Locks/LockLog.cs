namespace KestromModule.Core;

/// <summary>Says who locked the screen: without it a lock that nobody opens is hard to find.</summary>
static class LockLog
{
    const int MostFrames = 10;

    public static void Called(string name)
    {
        if (!Debugger.EnableLocalLog) return;
        var callers = new System.Diagnostics.StackTrace(1).GetFrames().Take(MostFrames).Skip(1).Select(frame => frame.GetMethod())
            .Select(method => $" >> {method?.DeclaringType?.Name ?? "Anonymous"}.{method?.Name}");
        Debugger.Verbose(string.Join("\n", callers.Prepend($"@@ {name} Called! @@")));
    }

    public static void Unlocked(string name)
    {
        if (Debugger.EnableLocalLog) Debugger.Verbose($"@@ {name} Unlock @@");
    }
}
