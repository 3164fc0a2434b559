using System.Collections;

namespace KestromPlatform.Diagnostics;

public static class TraceListener
{
    /// <summary>Start-up properties have no reader on this platform.</summary>
    public static void Init(Hashtable properties) { }
}
