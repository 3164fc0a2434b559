/*
 * Keeps a provider's log-in both in memory and in the settings, under the key that the subclass
 * gives. Subclasses set Info after a log-in and tell the provider of a logout themselves.
 */
namespace KestromPlatform.Thessil;

/// <summary>A log-in that is remembered, so that the player is asked once.</summary>
public abstract class RememberedLogin<T>(string infoKey) : LoginBridge where T : class
{
    T? info;

    string Name => GetType().Name;

    public override string BridgeName { get; set; } = "";
    public override bool IsCurrentPlatformSupported => true;

    public override string? UniqueId
    {
        get
        {
            if (Info == null) Debugger.Verbose($"{Name}'s Info is null !!");
            return Info == null ? null : IdOf(Info);
        }
    }

    protected T? Info
    {
        // Read from the settings at first use; while nothing is found there, each use looks again.
        get => info ??= LockedPrefs.Get<T>(infoKey);
        set
        {
            info = value;
            // Setting null clears just the memory, and the next read would bring the stored one
            // back. Reset removes both.
            if (value != null) LockedPrefs.Set(infoKey, value);
        }
    }

    protected abstract string? IdOf(T known);

    public override void Logout()
    {
        Debugger.Verbose($"{Name} :: Logout !!");
        Reset();
    }

    public override void Reset()
    {
        Debugger.Verbose($"{Name} :: Reset");
        info = null;
        SettingsStore.Delete(infoKey);
        SettingsStore.Save();
    }
}
