using System.Diagnostics;
using KestromPlatform.Diagnostics;
using Facility = KestromPlatform.Diagnostics.Debugger;

namespace Pexmora.Diagnostics;

/// <summary>The same log under the platform layer's name.</summary>
[StackTraceHidden]
public static class Debugger
{
    public static bool EnableLocalLog { get => Facility.EnableLocalLog; set => Facility.EnableLocalLog = value; }
    public static void SetCurrentLogLevel(LogLevel level) => Facility.SetCurrentLogLevel(level);

    public static void Log(string message) => Facility.Log(message);
    public static void Verbose(string message) => Facility.Verbose(message);
    public static void Debug(string message) => Facility.Debug(message);
    public static void Info(string message) => Facility.Info(message);
    public static void Warning(string message) => Facility.Warning(message);
    public static void Error(string message) => Facility.Error(message);
    public static void LogWarning(string message) => Facility.LogWarning(message);
    public static void LogError(string message) => Facility.LogError(message);
    public static void Assert(bool condition, string message) => Facility.Assert(condition, message);
    public static void AssertInspector(Component component) => Facility.AssertInspector(component);
}
