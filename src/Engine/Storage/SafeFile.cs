namespace Fennoway.Engine;

/// <summary>A file that is replaced, never edited, with the last good one beside it: whatever fails, a whole one is left.</summary>
sealed class SafeFile(string path, Func<byte[], bool> isWhole, Disk disk, bool isSecret = false)
{
    readonly List<string> unreadable = [];

    string Backup => path + ".bak";
    string Fresh => path + ".new";

    /// <summary>The file, else its backup, else nothing.</summary>
    public byte[]? Read() => ReadWhole(path) ?? ReadWhole(Backup);

    public void Write(byte[] bytes)
    {
        disk.MakeFolder(Path.GetDirectoryName(path)!);
        disk.Write(Fresh, bytes, isSecret ? Disk.UserOnly : Disk.Usual);
        // What could not be read is neither overwritten nor good enough to be the backup.
        for (; unreadable.Count > 0; unreadable.RemoveAt(0)) MoveAside(unreadable[0]);
        if (File.Exists(path)) disk.Move(path, Backup);
        disk.Move(Fresh, path);
    }

    byte[]? ReadWhole(string from)
    {
        if (!File.Exists(from)) return null;
        try
        {
            var bytes = ReadTwice(from);
            if (isWhole(bytes)) return bytes;
            Log.Error($"{Path.GetFileName(from)} is damaged");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error(e.Message); }
        unreadable.Add(from);
        return null;
    }

    /// <summary>A disk that stumbles once must not cost the player the newest save.</summary>
    byte[] ReadTwice(string from)
    {
        try { return disk.Read(from); }
        catch (IOException) { return disk.Read(from); }
    }

    void MoveAside(string from)
    {
        if (!File.Exists(from)) return;
        var aside = $"{from}.broken";
        for (var n = 2; File.Exists(aside); n++) aside = $"{from}.broken{n}";
        disk.Move(from, aside);
        Log.Error($"{Path.GetFileName(from)} could not be read. It is kept as {Path.GetFileName(aside)}");
    }
}
