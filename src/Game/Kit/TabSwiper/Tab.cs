namespace KestromModule.TabSwiper;

/// <summary>One of the pages of a swiper. It costs nothing while it is out of sight, is drawn while it comes, and takes touches once it is
/// there.</summary>
public abstract class Tab : Component
{
    protected TabSwiper parentTabSwiper = null!;
    /// <summary>What has to run for it to be drawn, and for it to be touched.</summary>
    protected readonly List<Component> onWillLoadComponents = [], onDidLoadComponents = [];

    public bool IsVisible { get; set; }
    public abstract TabType TabType { get; }

    public virtual void Initialize(TabSwiper swiper)
    {
        parentTabSwiper = swiper;
        // Its own switches: hidden, and deaf.
        if (Node.Get<Canvas>() == null) Node.Add<Canvas>(canvas => canvas.StaysInPlace = true);
        Node.GetOrAdd<Group>();
        onWillLoadComponents.Clear();
        onDidLoadComponents.Clear();
        InitOnWillLoadComponents();
        InitOnDidLoadComponents();
        OnDidUnload();
    }

    public virtual void UnInitialize() { }
    public virtual void Refresh() { }

    /// <summary>It comes into sight.</summary>
    public virtual void OnWillLoad() => ToggleOnWillLoadComponents(true);

    /// <summary>It has arrived.</summary>
    public virtual Task<bool> OnDidLoad()
    {
        ToggleOnDidLoadComponents(true);
        return Task.FromResult(true);
    }

    /// <summary>It has gone.</summary>
    public virtual void OnDidUnload()
    {
        ToggleOnWillLoadComponents(false);
        ToggleOnDidLoadComponents(false);
    }

    public void ToggleOnWillLoadComponents(bool isOn) => onWillLoadComponents.ForEach(component => ToggleComponent(component, isOn));

    public void ToggleOnDidLoadComponents(bool isOn)
    {
        Node.Get<Group>()?.Catches = isOn;
        onDidLoadComponents.ForEach(component => ToggleComponent(component, isOn));
    }

    protected virtual void InitOnWillLoadComponents() => AddLoadComponents<Canvas>(onWillLoadComponents);
    protected virtual void InitOnDidLoadComponents() => AddLoadComponents<ScrollView>(onDidLoadComponents);
    protected virtual void ToggleComponent(Component component, bool isOn) => component.Enabled = isOn;

    protected void AddLoadComponents<T>(List<Component> components) where T : Component => components.AddRange(Node.AllBelow<T>());
}
