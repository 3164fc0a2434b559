namespace Fennoway.Testing;

/// <summary>Takes nothing while it is full.</summary>
public sealed class FullDisk : Disk
{
    public bool IsFull { get; set; }

    public override void Write(string path, byte[] bytes, UnixFileMode mode)
    {
        if (IsFull) throw new IOException("No space left on device");
        base.Write(path, bytes, mode);
    }
}
