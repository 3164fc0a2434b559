/*
 * Reads single values through Android's SharedPreferences, from the file named after the package.
 */
namespace KestromPlatform.Cmp;

/// <summary>The app's own shared preferences, asked anew each time.</summary>
public sealed class AndroidNativeDataStore : INativeDataStoreInterface
{
    const int Private = 0;

    public int GetInt(string key, int defaultValue) => GetValue("getInt", key, defaultValue);
    public float GetFloat(string key, float defaultValue) => GetValue("getFloat", key, defaultValue);
    public string GetString(string key, string defaultValue) => GetValue("getString", key, defaultValue);

    /// <summary>
    /// T must fit what the named Java getter returns, such as int for getInt, as the call is
    /// resolved only at run time.
    /// </summary>
    static T GetValue<T>(string getter, string key, T defaultValue)
    {
        var name = Phone.Activity.Call<string>("getPackageName") + "_preferences";
        return Phone.Activity.Call<PhoneObject>("getSharedPreferences", name, Private).Call<T>(getter, key, defaultValue);
    }
}
