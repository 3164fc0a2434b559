namespace KestromPlatform.Promotion;

/// <summary>Stands in for the phone's side of both guards. By itself it does nothing: the house's films always let the player go.</summary>
static class AdsGuardPlugin
{
    public static PhoneObject New(string name)
    {
        var made = Phone.New(name);
        Debugger.Log("Native instance is initialized");
        return made;
    }

    public static void Register()
    {
        Phone.StandIn(AdsCheckerAndroid.NATIVE_CLASS_NAME).On("ready").On("setListener").On("setDurationLimit").On("setDescription");
        Phone.StandIn(AdsKillerAndroid.NATIVE_CLASS_NAME).On("reserveKillAds");
    }
}
