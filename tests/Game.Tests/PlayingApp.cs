namespace Fennoway.Tests.Game;

/// <summary>The game with its platform started: the player has their wallet, and what a new one begins with.</summary>
public class PlayingApp : TestApp
{
    public PlayingApp(string? dataFolder = null, RunningServices? services = null, string logService = "", Disk? disk = null)
        : base(dataFolder, services: services, logService: logService, disk: disk)
    {
        this.Await(Platform.InitAsync());
        Record.Wallet.CheckAndGetFirstItem();
    }
}
