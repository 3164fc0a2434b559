namespace KestromPlatform.AnalyticsBase;

/// <summary>Who feeds a counter.</summary>
public enum CallResponsibility { PLATFORM = 0, STUDIO = 1 }
