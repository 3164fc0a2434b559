using System.Numerics;
using Record;
using Tessaro;

namespace OverlayStatusSystem;

/// The bar above the board: the level's number, and a light for each phase that was reached.
public sealed class LevelStatusView : Component
{
    Label levelNumber = null!;
    Node levelIndexer = null!;
    Node[] levelIndexerRoots = [];
    Image bg = null!, phaseBg = null!;
    Image[] phaseInacts = [];

    public static Node Build()
    {
        var root = new Node { Extent = new Vector2(676, 92) };
        root.Add<LevelStatusView>(view =>
        {
            view.bg = root.Add<Image>();
            view.levelNumber = Kit.Notice(root, "Level Number", 42);
            view.levelNumber.Node.Anchored = new Vector2(-190, 0);
            view.levelIndexer = new Node("Phases", root) { Anchored = new Vector2(94, 0), Extent = new Vector2(200, 48) };
            view.phaseBg = view.levelIndexer.Add<Image>();
            view.phaseInacts = [.. Markers("Ahead", new Color(1, 1, 1, 0.3f))];
            view.levelIndexerRoots = [.. Markers("Reached", Color.White).Select(marker => marker.Node)];

            IEnumerable<Image> Markers(string name, Color color) => Enumerable.Range(0, LevelLoader.PhasePerLevel).Select(phase =>
                new Node($"{name} {phase + 1}", view.levelIndexer) { Anchored = new Vector2((phase - 1) * 76, 0), Extent = new Vector2(40, 40) }
                    .Add<Image>(image => image.Color = color));
        });
        return root;
    }

    /// The level after the highest cleared one.
    public Task UpdateLevel()
    {
        OnStage(PlayerInfo.HighestClearedLevelIndex + 2);
        return Task.CompletedTask;
    }

    /// Counted from 1, as the player does.
    public void OnStage(int stage)
    {
        levelNumber.Text = $"LEVEL {stage}";
        levelIndexer.Active = true;
        for (var phase = 0; phase < levelIndexerRoots.Length; phase++) levelIndexerRoots[phase].Active = LevelLoader.CurrentPhaseIndex >= phase;
        SetTheme(stage - 1);
    }

    public void SetTheme(int levelIndex)
    {
        var theme = ThemeHelper.GetTheme(levelIndex);
        bg.Picture = theme.playTopBG;
        phaseBg.Picture = theme.playTopPhase;
        foreach (var marker in phaseInacts) marker.Picture = theme.playTopPhaseInact;
    }
}
