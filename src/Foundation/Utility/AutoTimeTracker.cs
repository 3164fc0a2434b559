using KestromPlatform.Diagnostics;
using Pexmora;

namespace KestromModule.Utility;

/// <summary>Tells how long its scope took when the scope is left. Nothing uses it yet.</summary>
public sealed class AutoTimeTracker(string name) : TimeTracker(name)
{
    public override void Dispose()
    {
        CheckPoint(Name + " :: End Process");
        var text = ExportDebugLog();
        if (AppProfile.Current.IsEnableCheat) ColoredDebug.Log(text, DebugColor.Cyan);
        else Debugger.Verbose(text);
        base.Dispose();
    }
}
