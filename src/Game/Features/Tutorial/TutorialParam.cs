namespace Fennoway.Game;

/// A tutorial: its steps in their order.
public sealed class TutorialParam(TutorialStep[] steps)
{
    public TutorialParam(TutorialStep step) : this([step]) { }

    public readonly TutorialStep[] steps = steps;
    /// What it teaches is over then, and so is it.
    public Func<bool> IsOver = () => false;
}
