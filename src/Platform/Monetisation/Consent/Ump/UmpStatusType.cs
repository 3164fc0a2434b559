namespace KestromPlatform.Ump;

/// <summary>How far asking for consent to ads has come.</summary>
public enum UmpStatusType
{
    NoInstance = 0,
    BeforeLoad = 1,
    UpdateError = 2,
    LoadError = 3,
    ShowError = 4,
    /// <summary>Not in this player's country.</summary>
    NotRequired = 5,
    /// <summary>They have answered before.</summary>
    Obtained = 6,
    ReadyToShow = 7,
    Agreed = 8,
    Rejected = 9,
}
