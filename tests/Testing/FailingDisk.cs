namespace Fennoway.Testing;

/// <summary>Fails its n-th operation: only that one, or that and all later ones.</summary>
public sealed class FailingDisk(int failing, bool forGood) : Disk
{
    int count;

    public bool HasFailed => count >= failing;

    public override byte[] Read(string path) { Count(); return base.Read(path); }
    public override void MakeFolder(string path) { Count(); base.MakeFolder(path); }
    public override void Move(string from, string to) { Count(); base.Move(from, to); }

    public override void Write(string path, byte[] bytes, UnixFileMode mode)
    {
        try { Count(); }
        catch (IOException)
        {
            base.Write(path, bytes[..(bytes.Length / 2)], mode); // as a full disk leaves it
            throw;
        }
        base.Write(path, bytes, mode);
    }

    void Count()
    {
        count++;
        if (count == failing || forGood && count > failing) throw new IOException("The disk fails");
    }
}
