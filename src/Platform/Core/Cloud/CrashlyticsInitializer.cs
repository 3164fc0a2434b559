using KestromPlatform.Diagnostics;

namespace Pexmora;

/// <summary>Reports what goes wrong, with the lines of the log that led to it.</summary>
public static class CrashlyticsInitializer
{
    /// <summary>Called before the first scene.</summary>
    public static void InitCrashlytics()
    {
        KestromPlatform.Diagnostics.Debugger.OnSendAllowedLog += OnSendAllowedLog;
        // The program may live longer than a run.
        AppDomain.CurrentDomain.UnhandledException -= OnUnresolvedExceptionHandler;
        AppDomain.CurrentDomain.UnhandledException += OnUnresolvedExceptionHandler;
        FirebaseInitializer.InvokeWithInitSafety(() =>
        {
            CrashReports.SetKey("user", Profile.VID);
            CrashReports.SetKey("it", Profile.InstallTimeStr);
            CrashReports.SetKey("iv", Profile.InstallVersion + Profile.InstallPrefix);
        });
    }

    public static void ReportCrashlyticsNonFatal(Exception exception) =>
        FirebaseInitializer.InvokeWithInitSafety(() => CrashReports.Report(exception));

    /// <summary>On the thread that wrote the line.</summary>
    static void OnSendAllowedLog(LogLevel level, string message)
    {
        if (level == LogLevel.Assert) ReportCrashlyticsNonFatal(new Exception(message));
        else FirebaseInitializer.InvokeWithInitSafety(() => CrashReports.Write(message));
    }

    /// <summary>Those of a special kind are reported by the service itself.</summary>
    static void OnUnresolvedExceptionHandler(object? sender, UnhandledExceptionEventArgs args)
    {
        if (args.ExceptionObject is Exception exception && exception.GetType() == typeof(Exception)) ReportCrashlyticsNonFatal(exception);
    }
}
