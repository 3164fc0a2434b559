using StoreType = PlatformContext.StoreType;

namespace KestromPlatform.Core;

/// <summary>Which store the build is for, and what it runs on. Both together decide what the game may offer.</summary>
public static class ApplicationUtil
{
    public static bool IsGoogleStore => PlatformContext.storeType == StoreType.GoogleStore;
    public static bool IsAmazonStore => PlatformContext.storeType == StoreType.AmazonStore;
    public static bool IsAppleStore => PlatformContext.storeType == StoreType.AppleStore;
    public static bool IsMacAppStore => PlatformContext.storeType == StoreType.MacAppStore;
    public static bool IsWindowsStore => PlatformContext.storeType == StoreType.WindowsStore;
    public static bool IsWindowsStandAlone => PlatformContext.storeType == StoreType.WindowsStandAlone;
    public static bool IsLinuxStandAlone => PlatformContext.storeType == StoreType.LinuxStandAlone;
    public static bool HasNotStore => PlatformContext.storeType == StoreType.None;

    public static bool IsRuntimeAndroid => Device.Info.Kind == DeviceKind.Android;
    public static bool IsRuntimeIOS => Device.Info.Kind == DeviceKind.Ios;
    public static bool IsRuntimeOSX => IsDesktop && OperatingSystem.IsMacOS();
    public static bool IsRuntimeLinux => IsDesktop && OperatingSystem.IsLinux();
    public static bool IsRuntimeWindows => IsDesktop && OperatingSystem.IsWindows();

    public static bool IsRuntimeGoogleStore => IsRuntimeAndroid && IsGoogleStore;
    public static bool IsRuntimeAmazonStore => IsRuntimeAndroid && IsAmazonStore;
    public static bool IsRuntimeAppleStore => IsRuntimeIOS && IsAppleStore;
    public static bool IsRuntimeMacAppStore => IsRuntimeOSX && IsMacAppStore;
    public static bool IsRuntimeWindowsStore => IsRuntimeWindows && IsWindowsStore;

    // What the build was made for. The one that there is plays the part of the phone that it is told.
    public static bool IsAndroid => !IsIOS;
    public static bool IsIOS => IsRuntimeIOS;
    public static bool IsOSX => false;
    public static bool IsWindows => false;
    public static bool IsLinux => false;

    static bool IsDesktop => Device.Info.Kind == DeviceKind.Desktop;
}
