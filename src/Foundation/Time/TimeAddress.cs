using KestromModule.ConfigurationSystem;

namespace KestromModule.TimeUtility;

/// <summary>Where the time is asked for. Without a service the clock runs on from the device's time.</summary>
public static class TimeAddress
{
    public static string Service => ServicesAddress.Of(Configuration.Get("TimeServiceUrl", ""));
    public static string CloudHost => Configuration.Get("CloudTimeHost", "");
    public static string NtpHost => Configuration.Get("NtpHost", "time.google.com");
    public static int NtpPort => Configuration.Get("NtpPort", 123);
}
