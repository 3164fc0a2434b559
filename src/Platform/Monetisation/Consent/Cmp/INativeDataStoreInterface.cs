namespace KestromPlatform.Cmp;

/// Values that other programs have left on the device for this one.
public interface INativeDataStoreInterface
{
    int GetInt(string key, int defaultValue);
    float GetFloat(string key, float defaultValue);
    string GetString(string key, string defaultValue);
}
