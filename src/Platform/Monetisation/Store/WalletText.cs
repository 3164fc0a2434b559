using System.Text.Json;

namespace KestromPlatform.Store;

/// <summary>The wallet as it is stored: ids and counts in turn, ["coin",150,"heart",5].</summary>
static class WalletText
{
    public static string Write(IEnumerable<InventoryItem> items) =>
        Json.Write(items.SelectMany(item => new object[] { item.id, item.count }).ToArray());

    /// <summary>None where the text is no list.</summary>
    public static List<(string Id, int Count)>? Read(string text)
    {
        if (Parse(text) is not { ValueKind: JsonValueKind.Array } list) return null;
        var counts = new List<(string, int)>();
        for (var i = 0; i + 1 < list.GetArrayLength(); i += 2)
            if (list[i].ValueKind == JsonValueKind.String && list[i + 1].ValueKind == JsonValueKind.Number)
                counts.Add((IdOf(list[i]), CountOf(list[i + 1])));
        return counts;
    }

    /// <summary>Half a character is no text, and no item's id either: the caller tells that there is none.</summary>
    static string IdOf(JsonElement id)
    {
        try { return id.GetString()!; }
        catch (InvalidOperationException) { return id.GetRawText(); }
    }

    static int CountOf(JsonElement number) => number.TryGetInt32(out var count) ? count : (int)Math.Clamp(number.GetDouble(), 0, InventoryItem.Infinite - 1);

    static JsonElement? Parse(string text)
    {
        if (text.Length == 0) return null;
        try
        {
            return Json.Read<JsonElement>(text);
        }
        catch (JsonException)
        {
            // The caller tells.
            return null;
        }
    }
}
