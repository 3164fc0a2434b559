namespace KestromModule.Ombrel;

public interface IPopupHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
    /// <summary>It is showing.</summary>
    bool IsActivePopup();
    /// <summary>The highest among its parts.</summary>
    int GetSortingOrder();
    /// <summary>Lifts its parts by so much above the orders they were built with.</summary>
    void AddSortingOrder(int order);
    void ResetSortingOrder();
    IPopupAnimation? GetAnimation();
}
