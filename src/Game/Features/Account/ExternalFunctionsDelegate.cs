using KestromPlatform.Corvin;

namespace Fennoway.Game;

/// <summary>What the events ask the game about the player.</summary>
public static class ExternalFunctionsDelegate
{
    const string TempNameKey = "LUMETH_TEMPLATE_TEMP_NAME";

    /// <summary>The one that they have given themselves is known before the teams are.</summary>
    public static string MyName => TeamDBController.Instance.GetCorvin().MyUserName is { Length: > 0 } name ? name : TempMyName;

    /// <summary>Who has not chosen a name keeps this one.</summary>
    public static string TempMyName
    {
        get
        {
            if (!SettingsStore.Has(TempNameKey))
            {
                SettingsStore.SetString(TempNameKey, CreateTempMyName());
                SettingsStore.Save();
            }
            return SettingsStore.GetString(TempNameKey);
        }
    }

    public static string CreateTempMyName() => $"User{Dice.Range(0, 1_000_000):D6}";
}
