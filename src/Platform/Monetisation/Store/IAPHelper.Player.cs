namespace KestromPlatform.Store;

// A player who has paid before. Once true, it stays so in later runs.
public sealed partial class IAPHelper
{
    bool? isRich;

    public bool IsRich
    {
        get
        {
            isRich ??= SettingsStore.GetString(Constants.IS_RICH_KEY) == Constants.YES;
            if (isRich == false && Wallet.IsValid && Wallet.hasNonConsumable) KeepRich(true);
            return isRich == true || Profile.IsIapWhale;
        }
        set
        {
            KeepRich(value);
            SettingsStore.Save();
        }
    }

    void KeepRich(bool value)
    {
        isRich = value;
        SettingsStore.SetString(Constants.IS_RICH_KEY, value ? Constants.YES : Constants.NO);
    }
}
