namespace Fennoway.Tests.Engine;

/// <summary>The program that is killed: saves one round after the other into the folder it is given, and tells each that is on the disk.</summary>
static class Saver
{
    static void Main(string[] arguments)
    {
        using var host = new Host(new HostOptions { Stepped = true, DataFolder = arguments[0] });
        for (var round = 1; ; round++)
        {
            for (var i = 0; i < 50; i++) SettingsStore.SetInt("value" + i, round);
            SettingsStore.Save();
            Console.WriteLine(round);
        }
    }
}
