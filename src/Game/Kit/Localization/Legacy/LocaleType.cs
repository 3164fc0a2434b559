/// <summary>The languages of the old tables.</summary>
public enum LocaleType
{
    EN, SE, DK, NO, DE,
    /// <summary>Not found out yet.</summary>
    MAX_LOCALE,
}
