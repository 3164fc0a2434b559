using Tessaro;

namespace Popups;

/// <summary>How the player leaves the fail popup: to play again with these boosters, or not.</summary>
public sealed class FailPopupResult
{
    public BoosterIndex[] selectedBoosters = [];
    public bool isPlay;
}
