namespace KestromModule.PexoConsent;

/// Holds the notice through every change of scene.
public sealed class SessionExpiredRootPopup : Component
{
    public static Node Build()
    {
        var root = ConsentLayer.Build<SessionExpiredRootPopup>();
        Kit.Cover(root, "Curtain", Color.Of("#141A42").Fade(0.7f));
        return root;
    }

    public Task Show()
    {
        var isRead = new Answer<bool>();
        var popup = Resources.Build("SessionExpired/SessionExpiredQuit", Node)!.Get<SessionExpiredQuitPopup>()!;
        popup.OnDidClickOk += () => isRead.Set(true);
        popup.Show();
        return isRead.Task;
    }
}
