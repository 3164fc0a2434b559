using KestromModule.PexoPool;

namespace KestromPlatform.Lumeth.Template;

/// <summary>Lies unseen over the whole screen, just below what a touch anywhere else is to dismiss.</summary>
public sealed class UIBlocker : Component, IPointerDown
{
    public const string PoolName = "Lumeth_UIBlocker";
    const float Dark = 0.8f, FadeTime = 0.2f;
    /// <summary>The curtain of a bubble that follows another one so soon doesn't fade in again.</summary>
    const double SoonAfter = 0.5;

    sealed class State
    {
        public readonly Dictionary<int, UIBlocker> Instances = [];
        public double lastHideTime = double.NegativeInfinity;
    }

    static State My => Run.Get<State>();

    Canvas canvas = null!;
    Image image = null!;
    Action? onClick;

    /// <summary>By what they belong to.</summary>
    public static IReadOnlyDictionary<int, UIBlocker> Instances => My.Instances;

    public static Node Build()
    {
        var root = new Node(PoolName).Fill();
        root.Add<Recycler>();
        root.Add<UIBlocker>(own => (own.canvas, own.image) = (root.Add<Canvas>(), root.Add<Image>()));
        return root;
    }

    public static void Setup(int targetInstanceID, Action onClick, int sortingOrder, bool showCurtain)
    {
        if (!My.Instances.TryGetValue(targetInstanceID, out var blocker))
            My.Instances[targetInstanceID] = blocker = Pool.GetItem<UIBlocker>(PoolName, Scene.Current.Root)!;
        blocker.Node.Fill();
        blocker.onClick = onClick;
        blocker.canvas.Order = sortingOrder;
        blocker.image.Color = Color.Black.Fade(0);
        if (showCurtain) blocker.ShowCurtain();
    }

    void ShowCurtain()
    {
        if (Frame.Time - My.lastHideTime < SoonAfter) image.Color = image.Color.Fade(Dark);
        else image.FadeTo(Dark, FadeTime).Named(Node.Id);
    }

    public static void Hide(int targetInstanceID)
    {
        if (!My.Instances.Remove(targetInstanceID, out var blocker)) return;
        Tween.Kill(blocker.Node.Id);
        if (blocker.IsAlive) Pool.AbandonImmediate(blocker);
        My.lastHideTime = Frame.Time;
    }

    public void WhenPointerDown(Pointer pointer) => onClick?.Invoke();
}
