namespace Fennoway.Tests.Engine;

public sealed class LogFileTests
{
    [Fact]
    public void A_full_disk_ends_neither_the_game_nor_its_good_end()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.CreateSymbolicLink(Path.Combine(folder, "log.txt"), "/dev/full");

        var host = new Host(new HostOptions { DataFolder = folder });
        Log.Plain("Nobody keeps this");
        host.Dispose();

        Directory.Delete(folder, recursive: true);
    }
}
