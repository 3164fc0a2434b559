/*
 * Calls UpdateZone on the registered updaters when the zones were read.
 */
using KestromPlatform.Core;

namespace Pexmora.Promotion;

public sealed class ZoneUpdaterList : BaseInterfaceList<IZoneUpdater>
{
    public void UpdateZones() => Traverse(updater => updater.UpdateZone());
}
