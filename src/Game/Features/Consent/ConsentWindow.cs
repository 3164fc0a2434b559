namespace KestromModule.PexoConsent;

/// <summary>A window over the dimmed boot page in which the player agrees to something.</summary>
public abstract class ConsentWindow : Component
{
    /// <summary>Room for the logo above the panel.</summary>
    const float Lower = -116;

    protected static Node Build<T>(string title, float height, Func<T, Node[]> parts) where T : ConsentWindow, new()
    {
        var root = new Node().Fill();
        Kit.Dim(root);
        root.Holds(Kit.Logo());
        root.Add<ConsentTextLinker>();
        return Kit.Panel(root, title, height, null, 672, Lower, parts(root.Add<T>()));
    }

    public abstract void Initialize(PexoConsentSetting setting);

    public virtual void Show() => Node.Get<ScaleAnimation>()!.AnimationIn().Forget();

    /// <summary>Side by side, however long they are.</summary>
    protected static Node Links(string first, string second) => Kit.Row(604, 44, 48, Kit.Link(first), Kit.Link(second));

    /// <summary>The text may say to whom the player agrees.</summary>
    protected static void NameCompany(Label label, PexoConsentSetting setting) => label.Text = label.Text.Replace("{0}", setting.Company);
}
