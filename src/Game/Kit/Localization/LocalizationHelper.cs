using System.Globalization;
using KestromModule.ResourceCacheSystem;
using KestromModule.TextFontCacheSystem;

namespace KestromModule.Localization;

/// <summary>Texts, text looks and pictures in the player's language.</summary>
public static class LocalizationHelper
{
    sealed class State
    {
        public ILocalizationManager? Manager;
        public IGlobalSetting? Setting;
    }

    static State My => Run.Get<State>();

    public static ILocalizationManager Manager => My.Manager ??= new LoadAllLocalizationManager();
    public static IGlobalSetting GlobalSetting => My.Setting ??= LocalizationGlobalSetting.CreateDefault();

    public static void SetManager(ILocalizationManager manager) => My.Manager = manager;

    public static void Initialize(IGlobalSetting? setting = null)
    {
        Manager.Initialize();
        My.Setting = setting ?? LocalizationGlobalSetting.CreateDefault();
    }

    public static void ChangeLanguage(Language language) => Manager.ChangeLanguage(language);
    public static Language GetLanguage() => Manager.GetLanguage();
    public static void AddListener(ILocalizationListener listener) => Manager.AddListener(listener);
    public static void RemoveListener(ILocalizationListener listener) => Manager.RemoveListener(listener);
    public static string GetString(string key) => Manager.GetString(key);
    public static string GetString(string key, string defaultValue) => Manager.GetString(key, defaultValue);
    /// <summary>With values in its gaps.</summary>
    public static string Format(string key, params ReadOnlySpan<object?> values) => string.Format(CultureInfo.CurrentCulture, GetString(key), values);
    public static bool TryGetString(string key, out string message) => Manager.TryGetString(key, out message);
    public static bool HasString(string key) => Manager.HasString(key);

    // A key is the thing's own name, or else a text that names another thing in each language.
    public static TextStyle? GetFont(string key) => FontAssetCacheHelper.Get(key) ?? Translated(key, FontAssetCacheHelper.Get);
    public static TextStyle? GetMaterial(string key) => MaterialCacheHelper.Get(key) ?? Translated(key, MaterialCacheHelper.Get);
    public static Picture? GetSprite(string key) => Translated(key, SpriteCacheHelper.Get);

    static T? Translated<T>(string key, Func<string, T?> find) where T : class =>
        GetString(key) is { } name && !string.IsNullOrWhiteSpace(name) ? find(name) : null;
}
