namespace KestromModule.Ombrel;

public interface IPageHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
}
