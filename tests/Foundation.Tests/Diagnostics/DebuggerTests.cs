using KestromPlatform.Diagnostics;

namespace Fennoway.Tests.Foundation;

public sealed class DebuggerTests : IDisposable
{
    sealed class Consent : IDebuggerInitializer
    {
        public bool IsBlocked;
        public bool IsDebuggerBlocked() => IsBlocked;
    }

    readonly TestHost host = new();
    readonly Consent consent = new();
    readonly List<string> written = [], heard = [];

    public DebuggerTests()
    {
        Log.Written += line => written.Add($"{line.Kind} {line.Text}");
        Debugger.OnSendAllowedLog += (level, text) => heard.Add($"{level} {text}");
        Debugger.DebuggerInitializer = consent;
        Debugger.OnRuntimeMethodLoad();
        host.Step();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_line_is_written_or_handed_on_by_its_level()
    {
        Debugger.Debug("a");
        Debugger.Info("b");
        Debugger.EnableLocalLog = true;
        Debugger.Verbose("c");
        Debugger.SetCurrentLogLevel(LogLevel.Silent);
        Debugger.Error("d");

        Assert.Equal(["Plain M|1|b", "Plain M|1|c"], written);
        Assert.Equal(["Debug M|1|a", "Info M|1|b", "Info M|1|c", "Error M|1|d"], heard);
    }

    [Fact]
    public void Without_consent_lines_are_only_written()
    {
        consent.IsBlocked = true;
        Debugger.Debug("a");
        Debugger.Warning("b");

        Assert.Equal(["Warning M|1|b"], written);
        Assert.Empty(heard);
    }

    [Fact]
    public void Who_listens_and_fails_does_not_bring_down_who_writes()
    {
        Debugger.OnSendAllowedLog += (_, _) => throw new InvalidOperationException("no luck");
        Debugger.Debug("a");
        Assert.Equal(["Exception InvalidOperationException: no luck"], written);
    }

    [Fact]
    public void A_failed_assertion_names_its_caller_and_is_reported_twice()
    {
        Pexmora.Diagnostics.Debugger.Assert(true, "fine");
        Pexmora.Diagnostics.Debugger.Assert(false, "user is null");

        Assert.StartsWith($"Error [ASSERT]_user_is_null\n   at {typeof(DebuggerTests).FullName}.{nameof(A_failed_assertion_names_its_caller_and_is_reported_twice)}", Assert.Single(written));
        Assert.Equal(["Error", "Assert"], heard.Select(line => line.Split(' ')[0]));
    }
}
