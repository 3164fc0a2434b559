namespace Fennoway.Engine;

/// <summary>The file operations that saving rests on, one method each, so that a test can let any one of them fail.</summary>
public class Disk
{
    /// <summary>Who may read a file.</summary>
    public const UnixFileMode UserOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    public const UnixFileMode Usual = UserOnly | UnixFileMode.GroupRead | UnixFileMode.OtherRead;

    public virtual byte[] Read(string path) => File.ReadAllBytes(path);
    public virtual void MakeFolder(string path) => Directory.CreateDirectory(path);
    public virtual void Move(string from, string to) => File.Move(from, to, overwrite: true);

    /// <summary>Returns when the bytes have reached the disk itself.</summary>
    public virtual void Write(string path, byte[] bytes, UnixFileMode mode)
    {
        File.Delete(path); // the mode counts for a new file only
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = mode;
        using var file = new FileStream(path, options);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    /// <summary>The whole new file takes the place of the old one; whatever fails, one of them is there.</summary>
    public void Replace(string path, byte[] bytes)
    {
        var fresh = path + ".new";
        MakeFolder(Path.GetDirectoryName(path)!);
        Write(fresh, bytes, Usual);
        Move(fresh, path);
    }
}

/// <summary>What lies there can be read, and stays as it is.</summary>
sealed class ClosedDisk(Exception reason) : Disk
{
    public override void Write(string path, byte[] bytes, UnixFileMode mode) => throw reason;
}
