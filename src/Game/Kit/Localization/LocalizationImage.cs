namespace KestromModule.Localization;

/// <summary>Shows the image on its node as the player's language has it. Nothing uses it yet.</summary>
public sealed class LocalizationImage : Component, ILocalizationListener
{
    /// <summary>None leaves the picture as it is.</summary>
    public string spriteKey { get; set; } = "";

    protected override void WhenEnabled()
    {
        ReloadSprite();
        LocalizationHelper.AddListener(this);
    }

    protected override void WhenDisabled() => LocalizationHelper.RemoveListener(this);

    public void OnChangeLanguage(Language oldLanguage, Language newLanguage) => ReloadSprite();

    void ReloadSprite()
    {
        if (spriteKey != "" && LocalizationHelper.GetSprite(spriteKey) is { } picture) Node.Get<Image>()!.Picture = picture;
    }
}
