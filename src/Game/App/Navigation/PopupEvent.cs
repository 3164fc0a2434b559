namespace KestromModule.SceneBase;

/// Tells anybody who wants to know that a popup comes or goes.
public static class PopupEvent
{
    sealed class State { public Action? WillEnter, DidEnter, WillLeave, DidLeave; }

    static State My => Run.Get<State>();

    public static event Action OnWillEnter { add => My.WillEnter += value; remove => My.WillEnter -= value; }
    public static event Action OnDidEnter { add => My.DidEnter += value; remove => My.DidEnter -= value; }
    public static event Action OnWillLeave { add => My.WillLeave += value; remove => My.WillLeave -= value; }
    public static event Action OnDidLeave { add => My.DidLeave += value; remove => My.DidLeave -= value; }

    public static void PublishOnWillEnter() => Publish(nameof(PublishOnWillEnter), My.WillEnter);
    public static void PublishOnDidEnter() => Publish(nameof(PublishOnDidEnter), My.DidEnter);
    public static void PublishOnWillLeave() => Publish(nameof(PublishOnWillLeave), My.WillLeave);
    public static void PublishOnDidLeave() => Publish(nameof(PublishOnDidLeave), My.DidLeave);

    static void Publish(string name, Action? listeners)
    {
        Debugger.Verbose($"{nameof(PopupEvent)}.{name} START");
        listeners?.Invoke();
    }
}
