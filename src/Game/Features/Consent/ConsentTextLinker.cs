namespace KestromModule.PexoConsent;

/// <summary>Opens the page behind a link in the texts below it.</summary>
public sealed class ConsentTextLinker : Component
{
    protected override void WhenCreated()
    {
        foreach (var text in Node.AllBelow<Label>()) text.LinkClicked += Open;
    }

    static void Open(string link) => NativeInterface.OpenURL(PexoConsentBehaviour.Instance.Setting.PageOf(link));
}
