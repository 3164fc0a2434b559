/*
 * Turns the store's ad file into a Configuration and finds the zones for ads between levels.
 * GetConfig calls LoadFromJson first and UpdateZoneList on its result. The zones come from the
 * settings while the version is unchanged, otherwise from the file shipped with the game, and the
 * zone updaters run last.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pexmora.Promotion;

// How its two files are read.
public sealed partial class Configuration
{
    const string ZonesKey = "InterstitialZone";

    static Configuration LoadFromJson(JsonObject file)
    {
        Debugger.Log("json: " + WithoutKey(file));
        Debugger.Assert(file.ContainsKey("networks"), "AdManager.LoadFromJson adconfig should have 'networks' colume");
        var config = new Configuration { mediation = Text(file["mediation"]), mediationKey = Text(file["mediationKey"]) };
        try
        {
            // Orders are added one by one, so those before an unreadable one stay. If the third of
            // four fails, two are kept and bannerSize is not read. Only a JsonException is caught;
            // a missing order list throws to the caller.
            foreach (var one in file["order"]!.AsArray()) config.order.Add(Json.Read<Order>(one!.ToJsonString())!);
            if (file["bannerSize"] is { } size) config.bannerSize = Enum.Parse<AdSize>(size.GetValue<string>());
        }
        catch (JsonException e)
        {
            TellUnreadable(e);
        }
        Debugger.Log($"Configuration.LoadFromJson Mediation:{config.mediation}, Order Count:{config.order.Count}, ");
        return config;
    }

    /// <summary>It is the maker's secret.</summary>
    static string WithoutKey(JsonObject file)
    {
        // Masks a copy, because LoadFromJson still reads the real key from the file afterwards.
        var shown = file.DeepClone().AsObject();
        if (shown.ContainsKey("mediationKey")) shown["mediationKey"] = "***";
        return shown.ToJsonString();
    }

    static string? Text(JsonNode? node) => node is JsonValue value && value.TryGetValue<string>(out var text) ? text : null;

    /// <summary>What was read with this version stays until the next one.</summary>
    void UpdateZoneList()
    {
        zoneList = Profile.IsVersionChanged ? null : SettingsStore.Read(ZonesKey, ReadZones);
        // Also reached when the stored text gave no usable zones, not only after a change of
        // version.
        zoneList ??= ZonesOfVersion();
        ZoneUpdaters.UpdateZones();
    }

    static List<InterstitialZone>? ZonesOfVersion()
    {
        var json = Resources.Text($"config/{ZonesKey}.json") ?? "";
        if (ReadZones(json) is { } zones)
        {
            // Stored only once it has been read successfully, so a damaged file doesn't replace
            // what the settings hold.
            SettingsStore.SetString(ZonesKey, json);
            return zones;
        }
        Debugger.Assert(false, "Configuration.LoadZoneList zonelist is null or empty!!");
        return null;
    }

    static List<InterstitialZone>? ReadZones(string json)
    {
        try
        {
            // Null entries are dropped and an empty list counts as none: "[null]" gives null, just
            // as "[]" does.
            return json != "" && Json.Read<List<InterstitialZone?>>(json)?.OfType<InterstitialZone>().ToList() is { Count: > 0 } zones ? zones : null;
        }
        catch (JsonException e)
        {
            TellUnreadable(e);
            return null;
        }
    }

    /// <summary>
    /// The line counts from 0. For an order it is the place within that entry's own text, not
    /// within the whole file.
    /// </summary>
    static void TellUnreadable(JsonException e) =>
        Debugger.Log($"AdManager.LoadFromJson JsonSerializationException : {e.Message} on Line:{e.LineNumber}  Col:{e.BytePositionInLine}");
}
