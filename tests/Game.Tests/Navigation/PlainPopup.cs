using KestromModule.Ombrel;

namespace Fennoway.Tests.Game;

/// <summary>A popup that writes down what happens to it, and closes on the back key.</summary>
sealed class PlainPopup : BasePopupHandler
{
    sealed class State { public List<string> Calls = []; }

    public static List<string> Calls => Run.Get<State>().Calls;
    public Action<string>? On { get; set; }
    public override object? DefaultCloseParam => "left";

    /// <summary>Makes popups of these names known; slow ones take half a second to come and to go, clumsy ones fail at it, and gains are
    /// lit.</summary>
    public static void Register(params string[] names)
    {
        foreach (var name in names)
            Resources.Register(name, () =>
            {
                var node = new Node();
                node.Add<Canvas>();
                node.Add<PlainPopup>();
                if (name == "Slow") node.Add<HalfASecond>();
                if (name == "Gain") node.Holds(Kit.Night()).Add<GainAnimation>(gain => (gain.Night, gain.Rest) = (node.Below<Image>()!, new Node("Rest", node).Add<Group>()));
                if (name == "Clumsy") node.Add<Stumble>();
                return node;
            });
    }

    public override void OnWillEnter(object? param) { base.OnWillEnter(param); Tell($"will enter {param}"); }
    public override void OnDidEnter(object? param) { base.OnDidEnter(param); Tell("did enter"); }
    public override void OnWillLeave() => Tell("will leave");
    public override void OnDidLeave() => Tell("did leave");

    void Tell(string what)
    {
        Calls.Add($"{Node.Name} {what}".TrimEnd() + $" ({PopupManager.GetPopupStackCount()})");
        On?.Invoke(what);
    }

    sealed class HalfASecond : Component, IPopupAnimation
    {
        public Task AnimationIn() => Frame.Delay(500);
        public Task AnimationOut() => Frame.Delay(500);
    }

    sealed class Stumble : Component, IPopupAnimation
    {
        public Task AnimationIn() => Fall();
        public Task AnimationOut() => Fall();
        static async Task Fall() { await Frame.Next(); throw new InvalidOperationException("fell"); }
    }
}
