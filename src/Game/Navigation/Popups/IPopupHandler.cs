using KestromModule.Core;

namespace KestromModule.Ombrel;

public interface IPopupHandler : IHandler, IEscapeListener
{
    void Show();
    void Hide();
    string GetName();
    /// It is showing.
    bool IsActivePopup();
    /// The highest among its parts.
    int GetSortingOrder();
    /// Lifts its parts by so much above the orders they were built with.
    void AddSortingOrder(int order);
    void ResetSortingOrder();
    IPopupAnimation? GetAnimation();
}
