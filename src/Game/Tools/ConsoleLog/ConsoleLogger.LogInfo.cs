namespace KestromModule.CheatPadConsoleLogExtension;

// A line as it is kept.
public static partial class ConsoleLogger
{
    public enum CustomLogType { None = -1, Log = 1, Warning = 2, Error = 3, Assert = 4, Exception = 5 }

    public sealed class LogInfo(LogLine line)
    {
        /// <summary>What the platform's debugger puts before every line of the main thread.</summary>
        public const string PlatformDebuggerPrefix = "M|";

        public readonly CustomLogType Type = TypeOf(line.Kind);
        public readonly DateTime LogTime = Clock.Now;
        public readonly float ElapsedSecondSinceStartUp = (float)Clock.RealSeconds;
        public readonly int FrameCount = Frame.Number;
        public readonly string Title = line.Text;
        public readonly string StackTrace = line.Stack;

        public bool IsFromPlatform => Title.StartsWith(PlatformDebuggerPrefix, StringComparison.Ordinal);
        public bool IsError => Type > CustomLogType.Warning;

        static CustomLogType TypeOf(LogKind kind) => kind switch
        {
            LogKind.Plain => CustomLogType.Log,
            LogKind.Warning => CustomLogType.Warning,
            LogKind.Error => CustomLogType.Error,
            LogKind.Assertion => CustomLogType.Assert,
            LogKind.Exception => CustomLogType.Exception,
            _ => CustomLogType.None,
        };
    }
}
