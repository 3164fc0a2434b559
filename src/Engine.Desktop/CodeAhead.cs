using System.Runtime.Loader;

namespace Fennoway.Engine.Desktop;

/// Code that runs for the first time has to be compiled, which holds a frame up. What was needed is noted down;
/// the next time another core compiles it while the first page still rests.
public static class CodeAhead
{
    public static void Begin(string dataFolder)
    {
        var folder = Path.Combine(dataFolder, "code");
        Directory.CreateDirectory(folder);
        AssemblyLoadContext.Default.SetProfileOptimizationRoot(folder);
        AssemblyLoadContext.Default.StartProfileOptimization("play");
    }
}
