using System.Runtime.Loader;

namespace Fennoway.Engine.Desktop;

/// <summary>Code that runs for the first time has to be compiled, which holds a frame up. What was needed is noted down;
/// the next time another core compiles it while the first page still rests.</summary>
public static class CodeAhead
{
    public static void Begin(string dataFolder)
    {
        var folder = Path.Combine(dataFolder, "code");
        try { Directory.CreateDirectory(folder); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return; } // what is not kept has been told
        AssemblyLoadContext.Default.SetProfileOptimizationRoot(folder);
        AssemblyLoadContext.Default.StartProfileOptimization("play");
    }
}
