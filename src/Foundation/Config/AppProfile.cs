namespace Pexmora;

/// <summary>The profile that the game gave, or else what the device says.</summary>
public static class AppProfile
{
    sealed class State { public IAppProfile Current = new DeviceProfile(); }

    public static IAppProfile Current { get => Run.Get<State>().Current; set => Run.Get<State>().Current = value; }

    sealed class DeviceProfile : IAppProfile
    {
        public string VID => Device.Info.VendorId;
        public bool IsEnableCheat => Device.Info.IsDebugBuild;
        public string CurrentVersion => Device.Info.AppVersion;
        public string InstallVersion => Device.Info.AppVersion;
        public void SetPrefix(string prefix) { }
    }
}
