using Popups;
using Tessaro;
using Utility;

namespace Fennoway.Game;

/// <summary>Shows what is new in a level when its phase begins.</summary>
public sealed partial class TutorialHandler : Component
{
    Node lv1MessagePos = null!;

    /// <summary>With the index of the phase, counted over all levels.</summary>
    public Action<int>? OnBeforeShowPopup { get; set; }
    public Action? OnAfterShowPopup { get; set; }

    public static Node Build()
    {
        var root = new Node("Tutorial").Fill();
        var messages = Kit.Box(0, 0).At(0, -230, Side.Top);
        root.Add<TutorialHandler>(handler => handler.lv1MessagePos = messages);
        return root.Holds(messages);
    }

    /// <summary>Returns when the player is through with it. Without force each is shown once.</summary>
    public async Task TryShowTutorial(int levelIndex, int phaseIndex, View view, bool forceShow = false)
    {
        var slot = LevelLoader.GetLevelIndex(levelIndex, phaseIndex);
        if (!TryGetTutorial(levelIndex, phaseIndex, view, out var tutorial)) return;
        if (!forceShow && TutorialPrefs.LevelIndex(slot).Shown()) return;
        ConnectionStepLogHelper.SendPlaySceneTutorial(slot + 1);
        OnBeforeShowPopup?.Invoke(slot);
        // While a popup comes or goes, none can be closed or shown.
        await PopupManager.UntilStill();
        PopupManager.CloseAllImmediate();
        var rules = view.Controller;
        tutorial.IsOver = () => rules is { IsOver: true };
        await TutorialPopup.AskAsync(tutorial);
        OnAfterShowPopup?.Invoke();
    }
}
