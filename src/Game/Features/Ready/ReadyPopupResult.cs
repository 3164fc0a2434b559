using Tessaro;

namespace Popups;

/// <summary>How the player leaves the ready popup: with these boosters, which are paid for.</summary>
public sealed class ReadyPopupResult
{
    public BoosterIndex[] selectedBoosters = [];
    public bool isPlay;
}
