namespace Tessaro;

public static class ControllerEvent
{
    sealed class State { public Action? AfterTouch; }

    public static event Action OnAfterTouch
    {
        add => Run.Get<State>().AfterTouch += value;
        remove => Run.Get<State>().AfterTouch -= value;
    }

    public static void FireOnAfterTouch() => Run.Get<State>().AfterTouch?.Invoke();
}
