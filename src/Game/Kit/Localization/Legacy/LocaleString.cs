/// <summary>One text in each language of the old tables. Nothing uses it yet.</summary>
public sealed class LocaleString
{
    public string EN = "", SE = "", DK = "", NO = "", DE = "";

    public static implicit operator string(LocaleString text) => text.ToString();

    public override string ToString() => Locale.current switch
    {
        LocaleType.SE => SE,
        LocaleType.DK => DK,
        LocaleType.NO => NO,
        LocaleType.DE => DE,
        _ => EN,
    };

    /// <summary>Another name than the five changes nothing.</summary>
    public void Set(string locale, string value)
    {
        switch (locale)
        {
            case nameof(EN): EN = value; break;
            case nameof(SE): SE = value; break;
            case nameof(DK): DK = value; break;
            case nameof(NO): NO = value; break;
            case nameof(DE): DE = value; break;
        }
    }

    public void SetAll(string value) => EN = SE = DK = NO = DE = value;
}
