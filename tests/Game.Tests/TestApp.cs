using KestromModule.ConfigurationSystem;

namespace Fennoway.Tests.Game;

/// <summary>The game as the program starts it, but with an empty stage unless a scene is named.</summary>
public class TestApp : TestHost
{
    /// <param name="logService">Where events are sent. Without one, nobody collects them.</param>
    public TestApp(string? dataFolder = null, string? firstScene = null, RunningServices? services = null, string logService = "", Disk? disk = null)
        : base(dataFolder, services, disk)
    {
        Configuration.Set("VanthLogUrl", logService);
        Host.StartGame(firstScene);
    }
}
