namespace Pexmora;

/// <summary>The profile as the foundation and the puzzle see it.</summary>
public sealed class GameProfile : IAppProfile
{
    public string VID => Profile.VID;
    public bool IsEnableCheat => Profile.IsEnableCheat;
    public string CurrentVersion => Profile.CurrentVersion;
    public string InstallVersion => Profile.InstallVersion;
    public void SetPrefix(string prefix) => Profile.SetPrefix(prefix);
}
