namespace KestromPlatform.Corvin;

/// The player as the teams are told of him. There are no teams yet, so it only keeps his name.
public class Corvin
{
    public const string UserNameKey = "KestromCorvin_UserName_Key";

    public string MyUserName { get => SettingsStore.GetString(UserNameKey); set => SettingsStore.SetString(UserNameKey, value); }
}
