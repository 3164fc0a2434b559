namespace Fennoway.Game;

/// Memory, frame rate and quality, below the settings of a test build. It shows nothing yet.
public sealed class SettingPopupCheatObject : Component
{
    public static Node Build()
    {
        var root = Kit.Box(568, 0);
        root.Add<SettingPopupCheatObject>();
        return root;
    }
}
