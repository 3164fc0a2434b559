namespace KestromPlatform.AnalyticsBase;

/// Who feeds a counter.
public enum CallResponsibility { PLATFORM = 0, STUDIO = 1 }
