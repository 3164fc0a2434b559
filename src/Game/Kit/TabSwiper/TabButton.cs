using System.Numerics;

namespace KestromModule.TabSwiper;

/// <summary>Brings its tab into sight.</summary>
public abstract class TabButton : Component
{
    sealed class State { public Action<TabType>? OnClickTabButton; }

    protected int index;
    protected TabSwiper parentTabSwiper = null!;
    protected Node rectTransform = null!;
    protected Button button = null!;

    public static event Action<TabType>? OnClickTabButton
    {
        add => Run.Get<State>().OnClickTabButton += value;
        remove => Run.Get<State>().OnClickTabButton -= value;
    }

    public abstract TabSwiperType TabSwiperType { get; }
    public abstract TabType TabType { get; }
    /// <summary>It can be pressed while its tab is shown.</summary>
    public abstract bool WillInteractWhenFocus { get; }

    protected override void WhenCreated()
    {
        rectTransform = Node;
        button = Node.Get<Button>()!;
        button.Clicked += OnClickTab;
    }

    public virtual void OnClickTab()
    {
        RaiseOnClickTabButton();
        try
        {
            TabSwiper.GetTabSwiper(TabSwiperType)!.GoToTab(TabType, playAnim: true).Forget();
        }
        catch (Exception e)
        {
            Debugger.Error(e.ToString());
            throw;
        }
    }

    protected void RaiseOnClickTabButton() => Run.Get<State>().OnClickTabButton?.Invoke(TabType);

    public virtual void Initialize(int ownIndex, TabSwiper swiper) => (index, parentTabSwiper) = (ownIndex, swiper);

    public virtual void ToggleTabButton(int activeButtonIndex, bool playAnim)
    {
        UpdateButtonPosition();
        UpdateButtonWidth();
        if (!WillInteractWhenFocus) button.IsInteractable = index != activeButtonIndex;
    }

    protected virtual void UpdateButtonWidth() => rectTransform.Size = rectTransform.Size with { X = GetButtonWidth() };
    protected virtual void UpdateButtonPosition() => rectTransform.Anchored = new Vector2(GetButtonPositionX(), 0);
    protected virtual float GetButtonWidth() => parentTabSwiper.TabSize.X / parentTabSwiper.ActiveTabCount;
    protected virtual float GetButtonPositionX() => GetButtonWidth() * index;
}
