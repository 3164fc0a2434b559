using System.Globalization;
using KestromModule.Utility;
using Pexmora.Diagnostics;

namespace KestromPlatform.Core;

/// <summary>Dates to text and back, whatever the device's language.</summary>
public static class SafeConvertUtil
{
    const string DATETIME_FORMAT = DateTimeExtension.Form;

    public static string DateTimeToString(DateTime dateTime, string format = DATETIME_FORMAT) => dateTime.ToString(format, CultureInfo.InvariantCulture);

    public static DateTime StringToDateTime(string dateTimeStr, string format = DATETIME_FORMAT) =>
        DateTime.ParseExact(dateTimeStr, format, CultureInfo.InvariantCulture);

    public static bool TryStringToDateTime(string dateTimeStr, out DateTime result, string format = DATETIME_FORMAT)
    {
        if (DateTime.TryParseExact(dateTimeStr, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out result)) return true;
        Debugger.Error("SafeConvertUtil.TryStringToDateTime parse Error : " + dateTimeStr);
        return false;
    }
}
