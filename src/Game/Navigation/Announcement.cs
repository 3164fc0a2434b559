using System.Runtime.CompilerServices;

namespace KestromModule.SceneBase;

/// <summary>The four moments in the life of a page or a popup, for anybody who wants to know. Listeners may come and go on any thread.</summary>
public abstract class Announcement<T>
{
    sealed class Moment
    {
        public event Action? Heard;

        public void Publish([CallerMemberName] string name = "")
        {
            Debugger.Verbose($"{typeof(T).Name}.{name} START");
            Heard?.Invoke();
        }
    }

    sealed class State { public readonly Moment WillEnter = new(), DidEnter = new(), WillLeave = new(), DidLeave = new(); }

    static State My => Run.Get<State>();

    public static event Action OnWillEnter { add => My.WillEnter.Heard += value; remove => My.WillEnter.Heard -= value; }
    public static event Action OnDidEnter { add => My.DidEnter.Heard += value; remove => My.DidEnter.Heard -= value; }
    public static event Action OnWillLeave { add => My.WillLeave.Heard += value; remove => My.WillLeave.Heard -= value; }
    public static event Action OnDidLeave { add => My.DidLeave.Heard += value; remove => My.DidLeave.Heard -= value; }

    public static void PublishOnWillEnter() => My.WillEnter.Publish();
    public static void PublishOnDidEnter() => My.DidEnter.Publish();
    public static void PublishOnWillLeave() => My.WillLeave.Publish();
    public static void PublishOnDidLeave() => My.DidLeave.Publish();
}
