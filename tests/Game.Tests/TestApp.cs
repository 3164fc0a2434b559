using Fennoway.Testing;

namespace Fennoway.Tests.Game;

/// The game as the program starts it, before its first page.
public class TestApp : TestHost
{
    public TestApp(string? dataFolder = null) : base(dataFolder) => Host.StartGame();
}
