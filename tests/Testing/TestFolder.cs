namespace Fennoway.Testing;

/// <summary>A folder for the player's files that is gone after the test.</summary>
public sealed class TestFolder : IDisposable
{
    readonly List<TestFolder> copies = [];

    public string Path { get; } = Directory.CreateTempSubdirectory("fennoway-test-").FullName;

    /// <summary>What a program that is killed now would leave behind. It goes with this folder, if not before.</summary>
    public TestFolder Snapshot()
    {
        var copy = new TestFolder();
        foreach (var file in Directory.GetFiles(Path)) File.Copy(file, System.IO.Path.Combine(copy.Path, System.IO.Path.GetFileName(file)));
        copies.Add(copy);
        return copy;
    }

    public void Dispose()
    {
        foreach (var copy in copies) copy.Dispose();
        if (Directory.Exists(Path)) Directory.Delete(Path, recursive: true);
    }
}
