using Debugger = KestromPlatform.Diagnostics.Debugger;
using LogLevel = KestromPlatform.Diagnostics.LogLevel;

namespace Fennoway.Levels;

/// <summary>Makes the game's levels, and shows them. Runs in the root of the repository; see docs/levels.md.</summary>
static class Program
{
    static int Main(string[] args)
    {
        Debugger.SetCurrentLogLevel(LogLevel.Warning);
        Resources.Folder = "assets";
        switch (args)
        {
            case ["make", var seed]: new Workshop(int.Parse(seed)).Make(1, Workshop.Levels); return 0;
            case ["make", var seed, var first, var last]: new Workshop(int.Parse(seed)).Make(int.Parse(first), int.Parse(last)); return 0;
            case ["part", var seed, var first, var last, var part]: new Workshop(int.Parse(seed)).MakePart(int.Parse(first), int.Parse(last), int.Parse(part)); return 0;
            case ["sheet", var file, var first, var last]: Sheet.OfLevels(int.Parse(first), int.Parse(last)).Save(file); return 0;
            default:
                Console.Error.WriteLine("levels make SEED [FIRST LAST] | levels sheet FILE.png FIRST LAST");
                return 1;
        }
    }
}
