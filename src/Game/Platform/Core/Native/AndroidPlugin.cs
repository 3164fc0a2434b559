namespace Pexmora.Native;

/// Stands in for the maker's own plugin on the phone.
static class AndroidPlugin
{
    public const string Name = "com.pexmora.pexmoraext.pexmoraext";

    public static void Register() => Phone.StandIn(Name)
        .On("init", true)
        .On("getPSS", (_, _) => Environment.WorkingSet / 1048576);
}
