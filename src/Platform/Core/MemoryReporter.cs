namespace Pexmora;

/// <summary>Writes to the log when the phone wants memory back. Nothing uses it yet.</summary>
public sealed class MemoryReporter() : PhoneListener("com.pexmora.pexmoraext.MemoryListener")
{
    sealed class State { public MemoryReporter? mr; }

    public static void StartReporting()
    {
        if (Run.Get<State>().mr != null)
        {
            Log.Warning("MemoryReporter aleady running...");
            return;
        }
        Run.Get<State>().mr = new MemoryReporter();
        Phone.Activity.Call<PhoneObject>("getApplication").Call("SetListener", Run.Get<State>().mr);
    }

    /// <summary>The name by which the phone calls it.</summary>
    void onTrimMemory(int level, string pss)
    {
        Debugger.Assert(level >= 0, "MemoryReporter.onTrimMemory level instance is less than 0");
        Debugger.Assert(!string.IsNullOrEmpty(pss), "MemoryReporter.onTrimMemory pss instance is null or empty");
        Log.Plain($"MemoryReporter.OnTrimMemory({level}) : {pss}/{Device.Info.MemoryMegabytes}mb");
    }
}
