using KestromModule.Utility;

namespace KestromModule.CommonLog;

/// <summary>How a thing came to the player or left them.</summary>
public sealed class TobrinStatus : EnumAlt<TobrinStatus>
{
    public static readonly TobrinStatus USE = new(1, "Use"), EARN = new(2, "Earn"), EARN_AD = new(3, "Earn_ad"),
        EARN_IAP = new(4, "Earn_iap"), BUY = new(5, "Buy");

    TobrinStatus(int value, string name) : base(value, name) { }
}
