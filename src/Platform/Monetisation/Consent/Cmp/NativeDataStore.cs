using KestromPlatform.Core;

namespace KestromPlatform.Cmp;

public static class NativeDataStore
{
    static INativeDataStoreInterface impl => ApplicationUtil.IsRuntimeAndroid ? Run.Get<AndroidNativeDataStore>() : Run.Get<DummyNativeDataStore>();

    public static int GetInt(string key, int defaultValue) => impl.GetInt(key, defaultValue);
    public static float GetFloat(string key, float defaultValue) => impl.GetFloat(key, defaultValue);
    public static string GetString(string key, string defaultValue) => impl.GetString(key, defaultValue);
}
