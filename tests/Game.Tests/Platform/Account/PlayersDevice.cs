using KestromPlatform.Thessil;

namespace Fennoway.Tests.Game;

/// <summary>A device on which the game is started again and again, on the real services.</summary>
sealed class PlayersDevice(RunningServices services) : IDisposable
{
    readonly TestFolder files = new();

    public string Settings => File.ReadAllText(Path.Combine(files.Path, "settings"));

    public void Damage(string file) => File.WriteAllText(Path.Combine(files.Path, file), "half a fi");

    public TestHost Start(Disk? disk = null)
    {
        var game = new TestHost(files.Path, services, disk);
        game.Host.StartGame(firstScene: null);
        return game;
    }

    /// <summary>Starts, and waits until the first log-in has ended.</summary>
    public TestHost LogIn(Disk? disk = null)
    {
        var game = Start(disk);
        game.Meanwhile(() => ThessilHelper.IsInitFinished, step: 1 / 60d);
        return game;
    }

    public void Dispose() => files.Dispose();
}
