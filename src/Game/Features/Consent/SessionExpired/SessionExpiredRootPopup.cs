namespace KestromModule.PexoConsent;

/// <summary>Holds the notice through every change of scene.</summary>
public sealed class SessionExpiredRootPopup : Component
{
    public static Node Build()
    {
        var root = ConsentLayer.Build<SessionExpiredRootPopup>();
        Kit.Dim(root);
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
