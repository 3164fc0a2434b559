/*
 * Lets AdsKiller ask whether a kill is pending before it reserves another.
 */
namespace KestromPlatform.Promotion;

public interface IAdsKiller
{
    bool IsAlreadyReserved();
    void ReserveKillAds(int waitSeconds, Action? onCompleteCallback);
}
