namespace KestromPlatform.Cmp;

/// <summary>Values that other programs have left on the device for this one.</summary>
public interface INativeDataStoreInterface
{
    int GetInt(string key, int defaultValue);
    float GetFloat(string key, float defaultValue);
    string GetString(string key, string defaultValue);
}
