namespace KestromModule.Localization;

/// <summary>Shows the label on its node in the player's language.</summary>
public class LocalizationText : Component, ILocalizationListener
{
    /// <summary>Keeps what the label says.</summary>
    public const string None = "__NONE__";

    Label text = null!;

    public bool skipChangeText { get; set; }
    public string textKey { get; set; } = "";
    /// <summary>None leaves the face as it is.</summary>
    public string fontKey { get; set; } = "";
    /// <summary>None leaves colour, outline and shadow as they are.</summary>
    public string fontMaterialKey { get; set; } = "";
    public string Key => textKey;

    protected override void WhenCreated()
    {
        text = Node.Get<Label>()!;
        if (LocalizationHelper.GlobalSetting.AutoInitializeComponent) CheckDefaultValue();
    }

    protected override void WhenEnabled()
    {
        ReloadAll();
        LocalizationHelper.AddListener(this);
    }

    protected override void WhenDisabled() => LocalizationHelper.RemoveListener(this);

    public virtual void OnChangeLanguage(Language oldLanguage, Language newLanguage) => ReloadAll();

    public void CheckDefaultValue()
    {
        if (textKey == "") textKey = Node.Name;
    }

    public virtual void ReloadAll()
    {
        ChangeText();
        if (LocalizationHelper.GlobalSetting.EnableChangeFontByComponent) ChangeFont();
        if (LocalizationHelper.GlobalSetting.EnableChangeMaterialByComponent) ChangeFontMaterial();
    }

    protected virtual void ChangeText()
    {
        if (textKey == None || skipChangeText) return;
        if (LocalizationHelper.GetString(textKey) is { Length: > 0 } translated) text.Text = translated;
    }

    protected virtual void ChangeFont()
    {
        if (fontKey != "" && LocalizationHelper.GetFont(fontKey) is { } font) text.Style = text.Style with { Face = font.Face };
    }

    protected virtual void ChangeFontMaterial()
    {
        if (fontMaterialKey != "" && LocalizationHelper.GetMaterial(fontMaterialKey) is { } look) text.Style = look with { Face = text.Style.Face };
    }
}
