using Tessaro;

namespace Fennoway.Game;

/// Shows what is new in a level when its phase begins.
public sealed class TutorialHandler : Component
{
    public static Node Build()
    {
        var root = new Node("Tutorial").Fill();
        root.Add<TutorialHandler>();
        return root;
    }

    public Task TryShowTutorial(int levelIndex, int phaseIndex, View view, bool forceShow = false) => Task.CompletedTask;
}
