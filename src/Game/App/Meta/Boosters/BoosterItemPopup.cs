using Record;

namespace Popups;

/// Introduces or sells a booster.
public abstract class BoosterItemPopup : BasePopupHandler
{
    /// Free: it has just become available.
    public sealed class BoosterItemInfo
    {
        public Item item;
        public bool isFree;
    }
}
