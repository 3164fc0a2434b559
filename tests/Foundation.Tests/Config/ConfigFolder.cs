namespace Fennoway.Tests.Foundation;

/// <summary>A host whose configuration files are the test's own, and whose settings outlive a restart.</summary>
sealed class ConfigFolder : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public ConfigFolder()
    {
        Directory.CreateDirectory(Path.Combine(folder, "config"));
        Host = Start();
    }

    public TestHost Host { get; private set; }

    TestHost Start()
    {
        var host = new TestHost(Path.Combine(folder, "player"));
        Resources.Folder = folder;
        return host;
    }

    public void Write(string name, string json) => File.WriteAllText(Path.Combine(folder, "config", name + ".json"), json);

    public void Restart()
    {
        Host.Dispose();
        Host = Start();
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(folder, true);
    }
}
