namespace KestromModule.Localization;

/// <summary>One row of a file of texts. The row "Language" names the languages of the columns, all others hold one text in each of them.</summary>
public sealed class LocalizationStringInfo
{
    public string key = "";
    public List<string> values = [];
}
