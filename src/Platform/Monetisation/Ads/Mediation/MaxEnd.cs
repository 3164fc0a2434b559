namespace Pexmora.Promotion;

/// <summary>How it went with an ad that was to fill the screen.</summary>
enum MaxEnd
{
    NotLoaded,
    /// <summary>It was asked for on a device that loads none ahead, and did not come in time.</summary>
    TooLate,
    DisplayFailed,
    Hidden,
}
