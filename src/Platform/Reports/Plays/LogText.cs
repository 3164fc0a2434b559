using System.Globalization;

namespace KestromModule.CommonLog;

/// <summary>Values as events write them, whatever the device's language.</summary>
static class LogText
{
    /// <summary>With two decimal places.</summary>
    public static string Seconds(this RealWatch watch) => Text(watch.Elapsed.TotalSeconds);
    public static string Text(double number) => number.ToString("0.00", CultureInfo.InvariantCulture);
    public static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
