namespace Fennoway.Engine;

public enum DeviceKind { Android, Ios, Desktop }
public enum Reach { None, Mobile, Wifi }

/// <summary>What the game runs on. A test may set every field.</summary>
public sealed record DeviceInfo
{
    public DeviceKind Kind { get; init; } = DeviceKind.Android;
    /// <summary>"en-US"</summary>
    public string Locale { get; init; } = "en-US";
    /// <summary>"English", "Korean" …</summary>
    public string Language { get; init; } = "English";
    public string Model { get; init; } = "Desktop";
    public string OsVersion { get; init; } = "Android OS 15";
    public int MemoryMegabytes { get; init; } = 8192;
    public int GraphicsMemoryMegabytes { get; init; } = 8192;
    /// <summary>What notches, curved corners and system bars take from the picture, in its units.</summary>
    public (float Left, float Bottom, float Right, float Top) Insets { get; init; }
    /// <summary>Dots per inch of the screen.</summary>
    public float Dpi { get; init; } = 400;
    /// <summary>Of the program that runs on it, which says both.</summary>
    public string AppVersion { get; init; } = "";
    public string AppId { get; init; } = "";
    public string VendorId { get; init; } = "";
    /// <summary>The link by which the game was started; empty when the player started it themselves.</summary>
    public string LaunchUrl { get; init; } = "";
    /// <summary>A desktop leaves it so: it learns of a missing network from the call that fails, and `None` would refuse services on this machine,
    /// too.</summary>
    public Reach Reach { get; init; } = Reach.Wifi;
    public bool IsDebugBuild { get; init; }
}

public static class Device
{
    sealed class State { public DeviceInfo Info = new(); }

    public static DeviceInfo Info { get => Run.Get<State>().Info; set => Run.Get<State>().Info = value; }

    /// <summary>The part of the picture that nothing covers, from its lower left corner.</summary>
    public static Rect SafeArea
    {
        get
        {
            var (left, bottom, right, top) = Info.Insets;
            return new Rect(left, bottom, Screen.Size.X - left - right, Screen.Size.Y - bottom - top);
        }
    }

    /// <summary>Like a phone, the device has an id for the maker's apps: made once and kept, also when the settings are deleted.</summary>
    internal static void KeepVendorId(Guid ifNew)
    {
        const string key = "VendorId";
        if (!SecretStore.Has(key)) SecretStore.Set(key, ifNew.ToString());
        Info = Info with { VendorId = SecretStore.Get(key)! };
    }
}
