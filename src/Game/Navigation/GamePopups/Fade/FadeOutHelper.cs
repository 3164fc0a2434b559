namespace PagePopupSystem;

/// <summary>The one curtain, made when it is used first. Nothing uses it yet.</summary>
public static class FadeOutHelper
{
    sealed class State { public FadeTransition? Transition; }

    public static FadeTransition Transition =>
        Run.Get<State>().Transition ??= Resources.Build(nameof(FadeTransition), Scene.Kept.Root)!.Get<FadeTransition>()!;

    public static bool OnAnimation => Transition.OnAnimation;
    public static bool IsFadeOut => Transition.IsFadeOut;
    public static Task FadeOut() => Transition.FadeOut();
    public static Task FadeIn() => Transition.FadeIn();
}
