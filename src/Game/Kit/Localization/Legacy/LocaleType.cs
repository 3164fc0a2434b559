/// The languages of the old tables.
public enum LocaleType
{
    EN, SE, DK, NO, DE,
    /// Not found out yet.
    MAX_LOCALE,
}
