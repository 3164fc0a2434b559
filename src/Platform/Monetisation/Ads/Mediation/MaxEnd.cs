namespace Pexmora.Promotion;

/// How it went with an ad that was to fill the screen.
enum MaxEnd
{
    NotLoaded,
    /// It was asked for on a device that loads none ahead, and did not come in time.
    TooLate,
    DisplayFailed,
    Hidden,
}
