namespace Fennoway.Testing;

/// A folder for the player's files that is gone after the test.
public sealed class TestFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("fennoway-test-").FullName;

    /// What a program that is killed now would leave behind.
    public TestFolder Snapshot()
    {
        var copy = new TestFolder();
        foreach (var file in Directory.GetFiles(Path)) File.Copy(file, System.IO.Path.Combine(copy.Path, System.IO.Path.GetFileName(file)));
        return copy;
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
