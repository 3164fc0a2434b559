namespace KestromModule.Localization;

/// Shows the image on its node as the player's language has it.
public sealed class LocalizationImage : Component, ILocalizationListener
{
    /// None leaves the picture as it is.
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
