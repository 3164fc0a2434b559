using Tessaro;

namespace Popups;

/// How the player leaves the fail popup: to play again with these boosters, or not.
public sealed class FailPopupResult
{
    public BoosterIndex[] selectedBoosters = [];
    public bool isPlay;
}
