/*
 * Holds the ad units and zones and answers questions about them. GetConfig picks the file by the
 * store's label, reads the units and then the zones; after that the queries only search the lists
 * in memory. Validate checks that the units fit the mediation, and it is left to the caller to
 * ask.
 */
using System.Text.Json.Nodes;
using KestromPlatform.Core;

namespace Pexmora.Promotion;

/// <summary>Which ad units there are, and where and how often an ad may come between levels.</summary>
public sealed partial class Configuration
{
    public const int ADMANAGER_VERSION = 3;

    sealed class State { public readonly ZoneUpdaterList ZoneUpdaters = new(); }

    public string? mediation = "", mediationKey = "";
    public AdSize bannerSize;
    public List<Order> order = [];
    public List<InterstitialZone>? zoneList;

    /// <summary>
    /// Kept by Run and not by a configuration, so updaters can be added before GetConfig is called,
    /// which already runs them.
    /// </summary>
    public static ZoneUpdaterList ZoneUpdaters => Run.Get<State>().ZoneUpdaters;

    /// <summary>None without the file for this store. One that is damaged throws.</summary>
    public static Configuration? GetConfig()
    {
        var name = "adconfig." + PlatformContext.storeType.ToLabel();
        var path = $"config/{name}.json";
        // An empty file is treated like a missing one: an error is logged and the caller gets
        // null.
        if (Resources.Text(path) is null or "")
        {
            Debugger.Error("adconfig not found - " + name);
            return null;
        }
        var config = LoadFromJson(Resources.Json<JsonObject>(path)!);
        config.UpdateZoneList();
        return config;
    }

    public InterstitialZone? GetZoneByCondition(string zone, bool isEnter)
    {
        var when = isEnter ? InterstitialZone.WHEN.IN : InterstitialZone.WHEN.OUT;
        Debugger.Log($"Configuration.GetZoneByCondition {zone}, {when}");
        // The first match wins, so with two entries for the same name and moment only the earlier
        // one's Interval counts. Without a list the answer is null.
        return zoneList?.Find(known => known.IsStatusMatch(zone, when));
    }

    public bool IsMatchCondition(string zoneName, bool isEnter) => GetZoneByCondition(zoneName, isEnter) != null;

    /// <summary>None instead of an empty list.</summary>
    public List<Order>? GetOrdersByFilter(AdManager.AdType typeFilter, string? networkFilter = null)
    {
        var found = order.FindAll(one => one.adType == typeFilter && (networkFilter == null || one.adNetwork == networkFilter));
        return found.Count > 0 ? found : null;
    }

    /// <summary>"success", or what is wrong.</summary>
    public string Validate()
    {
        if (zoneList == null) return "Error: zoneList is null";
        // Only the mediation is put in lower case. "MAX" there accepts an order for "max" but
        // reports one for "MAX". Orders of type NONE are not checked, and only the first wrong one
        // is named.
        var network = mediation?.ToLowerInvariant();
        return order.Find(one => one.adType != AdManager.AdType.NONE && one.adNetwork != network) is { } wrong
            ? $"Error: Order AdType:{wrong.adType}, Network:{wrong.adNetwork}, Mediation:{network} order's network must be equal to mediation!"
            : "success";
    }

    /// <summary>
    /// Without a stored version "1.0.0" is assumed, so a first start counts as changed unless the
    /// bundle has that version.
    /// </summary>
    public static bool GetVersionChanged() => SettingsStore.GetString("CurrentVersion", "1.0.0") != NativeInterface.GetBundleVersion();
}
