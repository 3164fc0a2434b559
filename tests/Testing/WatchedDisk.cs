namespace Fennoway.Testing;

/// <summary>Tells whenever the settings are about to reach the disk: what a kill right after it leaves behind.</summary>
public sealed class WatchedDisk : Disk
{
    public event Action? SettingsWritten;

    public override void Write(string path, byte[] bytes, UnixFileMode mode)
    {
        base.Write(path, bytes, mode);
        if (path.EndsWith("settings.new")) SettingsWritten?.Invoke();
    }
}
