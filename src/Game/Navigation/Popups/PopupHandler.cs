namespace KestromModule.Ombrel;

/// <summary>The base of every popup. Its node's name is the name it is shown by.</summary>
public abstract class PopupHandler : Component, IPopupHandler
{
    List<SortingObject>? _sortingObjects;
    IPopupAnimation? _animation;

    protected bool IsPlayingAnimation { get; set; }
    /// <summary>The animation that sits on its own node.</summary>
    public IPopupAnimation? Animation => _animation ??= Node.Get<IPopupAnimation>();
    List<SortingObject> SortingObjects => _sortingObjects ??= [.. Node.AllBelow<Canvas>(withInactive: true).Select(canvas => new SortingObject(canvas))];

    public virtual void OnWillEnter(object? param) { }
    public virtual void OnDidEnter(object? param) { }
    public virtual void OnWillLeave() { }
    public virtual void OnDidLeave() { }
    public virtual void OnEscape() { }
    public virtual void Show() => Node.Active = true;
    public virtual void Hide() => Node.Active = false;
    public virtual bool IsActivePopup() => IsRunning;

    public string GetName() => Node.Name;
    public virtual IPopupAnimation? GetAnimation() => Animation;
    public int GetSortingOrder() => SortingObjects.Select(part => part.GetSortingOrder()).Append(0).Max();
    public void AddSortingOrder(int value) => SortingObjects.ForEach(part => part.AddSortingOrder(value));
    public void ResetSortingOrder() => SortingObjects.ForEach(part => part.ResetSortingOrder());
}
