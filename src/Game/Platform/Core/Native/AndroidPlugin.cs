namespace Pexmora.Native;

/// Stand-ins for the classes of an Android phone that the game calls.
static class AndroidPlugin
{
    /// The maker's own plugin.
    public const string Name = "com.pexmora.pexmoraext.pexmoraext";

    public static void Register()
    {
        Phone.StandIn("java.util.Locale", "getCountry", _ => Device.Info.Locale.Split('-') is [_, var country, ..] ? country : "");
        Phone.StandIn("java.util.Locale", "getLanguage", _ => Device.Info.Locale.Split('-')[0]);
        Phone.StandIn("com.google.android.gms.ads.identifier.AdvertisingIdClient", "getId", _ => Device.Info.VendorId);
        Phone.StandIn(Name, "getPSS", _ => Environment.WorkingSet / 1048576);
        Phone.StandIn(Name, "init", _ => true);
    }
}
