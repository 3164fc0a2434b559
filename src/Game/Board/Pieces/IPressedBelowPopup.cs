namespace Tessaro;

/// <summary>On a piece that takes presses although a popup is open.</summary>
public interface IPressedBelowPopup
{
    bool TakesPresses { get; }
}
