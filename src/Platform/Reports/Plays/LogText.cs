using System.Globalization;

namespace KestromModule.CommonLog;

/// Values as events write them, whatever the device's language.
static class LogText
{
    /// With two decimal places.
    public static string Seconds(this RealWatch watch) => Text(watch.Elapsed.TotalSeconds);
    public static string Text(double number) => number.ToString("0.00", CultureInfo.InvariantCulture);
    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
