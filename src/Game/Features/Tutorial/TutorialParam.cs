namespace Fennoway.Game;

/// <summary>A tutorial: its steps in their order.</summary>
public sealed class TutorialParam(TutorialStep[] steps)
{
    public TutorialParam(TutorialStep step) : this([step]) { }

    public readonly TutorialStep[] steps = steps;
    /// <summary>What it teaches is over then, and so is it.</summary>
    public Func<bool> IsOver = () => false;
}
