namespace KestromPlatform.AnalyticsBase;

/// <summary>Counts money, in hundredths of its unit.</summary>
public abstract class PriceEvent(int allowedPostfix) : LifetimeEvent(CallResponsibility.PLATFORM, allowedPostfix)
{
    public sealed override bool UseFitToAllowedPostfix => true;
    public float TotalPrice { get => SettingsStore.GetFloat(Key + "_TotalPrice"); set => SettingsStore.SetFloat(Key + "_TotalPrice", value); }

    public virtual void AddPrice(float price)
    {
        TotalPrice += price;
        SetValue((int)(TotalPrice * 100));
    }
}
