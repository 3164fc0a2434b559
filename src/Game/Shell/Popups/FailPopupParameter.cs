using Pages;

namespace Popups;

public sealed class FailPopupParameter
{
    public GameEndResult gameEndResult = null!;
    public int levelIndex;
}
