using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Popups;

/// <summary>Points at a booster of the ready popup.</summary>
public sealed class ReadyPopupTutorialHandler : Component
{
    const int RocketLevelIndex = 4;

    public Node rocketPos { get; set; } = null!;
    public Node messagePos { get; set; } = null!;

    public bool TryGetTutorial(int levelIndex, [NotNullWhen(true)] out TutorialParam? tutorial)
    {
        tutorial = levelIndex == RocketLevelIndex ? GetTutorial(rocketPos, "Start the game with a\\nROCKET to clear 3 gems!") : null;
        return tutorial != null;
    }

    public TutorialParam GetTutorial(Node targetPos, string msg) => new(new TutorialStep([targetPos], msg, messagePos, arrowTarget: targetPos)
    {
        arrowPosition = new Vector3(22, -22, 0),
        // Mirrored both ways.
        arrowScale = new Vector3(-1, -1, 0),
        messageSize = new Vector2(440, 200),
    });

    /// <summary>Only notes that the level's hint was due.</summary>
    public Task TryShowTutorial(int levelIndex, bool forceShow = false)
    {
        if (TryGetTutorial(levelIndex, out _) && !forceShow) TutorialPrefs.LevelIndex(levelIndex).Shown();
        return Task.CompletedTask;
    }
}
