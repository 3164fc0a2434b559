namespace ToastMessageSystem;

/// <summary>Shows a short message near the middle of the screen. There is one at a time: a new one takes the place of the last.</summary>
public sealed class ToastMessage : Component
{
    sealed class State
    {
        public ToastMessage? Instance;
        public ToastMessageView? View;
    }

    static State My => Run.Get<State>();

    public static ToastMessage Instance => My.Instance.OrNull() ?? (My.Instance = Scene.First<ToastMessage>() ??
        new Node("[Singleton]" + nameof(ToastMessage), Scene.Kept.Root).Add<ToastMessage>());

    public static void Show(string message) => ShowAsync(message).Forget();

    public static Task ShowAsync(string message)
    {
        My.View = My.View.OrNull() ?? Resources.Build(nameof(ToastMessage), Instance.Node)!.Get<ToastMessageView>()!;
        My.View.ShowText(message);
        return Task.CompletedTask;
    }

    /// <summary>For what would cover something else than what it speaks of.</summary>
    public static void Hide() => My.View.OrNull()?.Node.DestroyNow();
}
