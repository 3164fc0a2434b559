using System.Collections;

namespace KestromPlatform.Diagnostics;

public static class TraceListener
{
    /// Start-up properties have no reader on this platform.
    public static void Init(Hashtable properties) { }
}
