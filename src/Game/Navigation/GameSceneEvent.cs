namespace KestromModule.SceneBase;

/// Tells anybody who wants to know that a page comes or goes.
public static class GameSceneEvent
{
    sealed class State { public readonly Announcement WillEnter = new(), DidEnter = new(), WillLeave = new(), DidLeave = new(); }

    static State My => Run.Get<State>();

    public static event Action OnWillEnter { add => My.WillEnter.Heard += value; remove => My.WillEnter.Heard -= value; }
    public static event Action OnDidEnter { add => My.DidEnter.Heard += value; remove => My.DidEnter.Heard -= value; }
    public static event Action OnWillLeave { add => My.WillLeave.Heard += value; remove => My.WillLeave.Heard -= value; }
    public static event Action OnDidLeave { add => My.DidLeave.Heard += value; remove => My.DidLeave.Heard -= value; }

    public static void PublishOnWillEnter() => My.WillEnter.Publish("GameSceneEvent.PublishOnWillEnter");
    public static void PublishOnDidEnter() => My.DidEnter.Publish("GameSceneEvent.PublishOnDidEnter");
    public static void PublishOnWillLeave() => My.WillLeave.Publish("GameSceneEvent.PublishOnWillLeave");
    public static void PublishOnDidLeave() => My.DidLeave.Publish("GameSceneEvent.PublishOnDidLeave");
}
