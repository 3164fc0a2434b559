using KestromModule.Core;

namespace Fennoway.Game;

/// Everything that is built by name: popups, pieces, rows. The name is the one that the code asks for.
public static class Templates
{
    public static void Register()
    {
        Resources.Register(nameof(IndicatorWithMessage), IndicatorWithMessage.Build);
    }
}
