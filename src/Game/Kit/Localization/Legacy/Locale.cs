/// <summary>Texts of the purchase framework, in five languages, from tables with a line for each.</summary>
public static class Locale
{
    sealed class State
    {
        public LocaleType Current = LocaleType.MAX_LOCALE;
        public Dictionary<string, string>? StringTable;
    }

    static State My => Run.Get<State>();

    /// <summary>The device's language, for the whole run.</summary>
    public static LocaleType current => My.Current == LocaleType.MAX_LOCALE ? My.Current = Device.Info.Language switch
    {
        "Danish" => LocaleType.DK,
        "Norwegian" => LocaleType.NO,
        "German" => LocaleType.DE,
        "Swedish" => LocaleType.SE,
        _ => LocaleType.EN,
    } : My.Current;

    public static string name => $"{current}";

    static Dictionary<string, string> stringTable
    {
        get
        {
            if (My.StringTable is { } known) return known;
            My.StringTable = [];
            LoadStringTable("platformCommonText");
            LoadStringTable("StringTable");
            return My.StringTable;
        }
    }

    public static bool LoadStringTable(string resName)
    {
        var file = Resources.PathOf($"localization/{resName}.csv");
        if (!File.Exists(file))
        {
            Log.Warning($"stringTable [{resName}] not found");
            return false;
        }
        using var reader = new CsvFileReader(file);
        CsvRow keys = [], texts = [];
        reader.ReadRow(keys);
        texts.AddRange(keys);
        // The last line stands in where the language has none.
        while (reader.ReadRow(texts) && texts[0] != name) { }
        for (var i = 1; i < Math.Min(texts.Count, keys.Count); i++) stringTable[keys[i]] = texts[i];
        if (texts.Count < keys.Count) Log.Error("Miss match Locale String Table : " + keys[texts.Count]);
        return true;
    }

    /// <summary>The key itself where there is no text.</summary>
    public static string GetString(string key) => stringTable.GetValueOrDefault(key, key);

    public static void ReloadLocale() { }
}
