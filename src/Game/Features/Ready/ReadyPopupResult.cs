using Tessaro;

namespace Popups;

/// How the player leaves the ready popup: with these boosters, which are paid for.
public sealed class ReadyPopupResult
{
    public BoosterIndex[] selectedBoosters = [];
    public bool isPlay;
}
