/// <summary>What a screen's own handlers have in common. Nothing uses them yet.</summary>
public interface IHandlerBase
{
    void DoDataExchange();
}

public interface IDirector : IHandlerBase;

public interface IGameScene : IHandlerBase
{
    void OnEnterScene(object? param);
    void OnLeaveScene();
}

public interface IUIOverlay : IHandlerBase
{
    void OnEnterUIOveray(object? param);
    void OnLeaveUIOveray();
}

public interface IPopupWnd : IHandlerBase
{
    void OnEnterPopup(object? param);
    void OnLeavePopup();
}

public interface IWidget : IHandlerBase;
