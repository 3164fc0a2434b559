namespace Pexmora.Native;

/// <summary>The questions of the device. The game draws them.</summary>
sealed class DeviceWindows
{
    public Func<PhoneListener, string, string, string, string, object?> Alert { get; set; } = (_, _, _, _, _) => null;
    public Action StorePage { get; set; } = () => { };
    /// <summary>For each of three purposes, whether ads may use what is known of them.</summary>
    public Func<Task<bool[]>> AskForConsent { get; set; } = () => Task.FromResult(new bool[3]);
}
