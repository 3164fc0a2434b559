namespace KestromPlatform.Ump;

/// How far asking for consent to ads has come.
public enum UmpStatusType
{
    NoInstance = 0,
    BeforeLoad = 1,
    UpdateError = 2,
    LoadError = 3,
    ShowError = 4,
    /// Not in this player's country.
    NotRequired = 5,
    /// They have answered before.
    Obtained = 6,
    ReadyToShow = 7,
    Agreed = 8,
    Rejected = 9,
}
