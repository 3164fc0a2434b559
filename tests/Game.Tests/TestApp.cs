using Fennoway.Testing;

namespace Fennoway.Tests.Game;

/// The game as the program starts it, but with an empty stage unless a scene is named.
public class TestApp : TestHost
{
    public TestApp(string? dataFolder = null, string? firstScene = null, RunningServices? services = null) : base(dataFolder, services) => Host.StartGame(firstScene);
}
