namespace Fennoway.Testing;

/// <summary>The game's own files, but for one that a test writes anew.</summary>
public sealed class ChangedAssets : IDisposable
{
    readonly TestFolder folder = new();

    /// <summary>In this run.</summary>
    public void Use(string file, string text)
    {
        var (real, own) = (Resources.Folder, folder.Path);
        foreach (var part in file.Split('/'))
        {
            Directory.CreateDirectory(own);
            LinkAll(real, own, but: part);
            (real, own) = (Path.Combine(real, part), Path.Combine(own, part));
        }
        File.WriteAllText(own, text);
        Resources.Folder = folder.Path;
    }

    static void LinkAll(string from, string to, string but)
    {
        foreach (var entry in Directory.GetFileSystemEntries(from))
            if (Path.Combine(to, Path.GetFileName(entry)) is var link && Path.GetFileName(entry) != but && !Path.Exists(link))
                File.CreateSymbolicLink(link, entry);
    }

    public void Dispose() => folder.Dispose();
}
