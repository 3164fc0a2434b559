namespace KestromModule.PexoConsent;

/// <summary>A popup around the end of an account. Whoever opens it has dimmed the game.</summary>
public abstract class AccountDeletionPopupBase : Component, IEscapeListener
{
    protected static Node Build<T>(string title, float height, Func<T, Node[]> parts, bool closes = true) where T : AccountDeletionPopupBase, new()
    {
        var root = new Node(typeof(T).Name).Fill();
        Kit.Cover(root, "Curtain", Color.Clear);
        var popup = root.Add<T>();
        return Kit.Panel(root, title, height, closes ? popup.Cancel : null, 672, 0, parts(popup));
    }

    /// <summary>How it went: a picture, two lines, one button.</summary>
    protected static Node Message<T>(string title, string text, Node picture, Func<T, PushButton> button) where T : AccountDeletionPopupBase, new() =>
        Build<T>(title, 706, popup => [picture.At(0, -236), Kit.Text(text).At(0, -406), button(popup).At(0, -576)], closes: false);

    protected override void WhenEnabled() => EscapeButtonHandler.Instance.PushListener(this);
    protected override void WhenDisabled() => EscapeButtonHandler.Instance.Remove(this);

    public void Show()
    {
        Node.Active = true;
        Node.Get<ScaleAnimation>()!.AnimationIn().Forget();
    }

    public void Hide() => Node.Active = false;

    /// <summary>As its close button, or the only one that it has.</summary>
    public abstract void Cancel();

    public void OnEscape() => Cancel();
}
