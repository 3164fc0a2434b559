namespace Tessaro;

/// On a piece that takes presses although a popup is open.
public interface IPressedBelowPopup
{
    bool TakesPresses { get; }
}
