using Record;
using Tessaro;

namespace OverlayStatusSystem;

/// <summary>The bar above the board: the level's number, and a light for each phase that was reached.</summary>
public sealed class LevelStatusView : Component
{
    const float Apart = 76;

    Label levelNumber = null!;
    Node levelIndexer = null!;
    Node[] levelIndexerRoots = [], ticks = [];
    Image bg = null!, phaseBg = null!;
    Image[] phaseInacts = [];

    public static Node Build()
    {
        var root = Kit.Plate(676, 92, Tone.Blue, shadow: Shade.Lift).Named("Level Status").Node;
        root.Add<LevelStatusView>(view =>
        {
            view.bg = root.Get<Image>()!;
            view.levelNumber = Kit.Bright("", 42, Tone.Blue.Line, room: 240, align: TextAlign.Left).At(-306, 4);
            view.phaseBg = Kit.Field(Apart * 2, 14, Kit.Ink, 7);
            view.phaseInacts = [.. Phases(phase => Step(phase, Tone.Blue.Top))];
            view.levelIndexerRoots = [.. Phases(phase => Step(phase, Tone.Yellow.Bottom).Node)];
            view.ticks = [.. Phases(phase => Kit.Mark("check", 0.95f).At(X(phase), 0).Node)];
            view.levelIndexer = Kit.Box(Apart * 2, 52,
                [view.phaseBg, .. view.phaseInacts.Select(marker => marker.Node), .. view.levelIndexerRoots, .. view.ticks]).At(72, 3);
            root.Holds(view.levelNumber, view.levelIndexer);
        });
        return root;
    }

    static IEnumerable<T> Phases<T>(Func<int, T> make) => Enumerable.Range(0, LevelLoader.PhasePerLevel).Select(make);
    static float X(int phase) => (phase - (LevelLoader.PhasePerLevel - 1) / 2f) * Apart;
    static Image Step(int phase, string face) => Kit.Count($"{phase + 1}", 1.13f, face).Ground.At(X(phase), 0);

    /// <summary>The level after the highest cleared one.</summary>
    public Task UpdateLevel()
    {
        OnStage(PlayerInfo.HighestClearedLevelIndex + 2);
        return Task.CompletedTask;
    }

    /// <summary>Counted from 1, as the player does.</summary>
    public void OnStage(int stage)
    {
        levelNumber.Text = LocalizationHelper.Format("LEVEL {0}", stage);
        levelIndexer.Active = true;
        for (var phase = 0; phase < levelIndexerRoots.Length; phase++)
        {
            levelIndexerRoots[phase].Active = LevelLoader.CurrentPhaseIndex >= phase;
            ticks[phase].Active = LevelLoader.CurrentPhaseIndex > phase;
        }
        SetTheme(stage - 1);
    }

    public void SetTheme(int levelIndex)
    {
        var theme = ThemeHelper.GetTheme(levelIndex);
        bg.Picture = theme.playTopBG;
        levelNumber.Style = levelNumber.Style with { Outline = Color.Of(theme.tone.Line) };
        phaseBg.Picture = theme.playTopPhase;
        foreach (var marker in phaseInacts) marker.Picture = theme.playTopPhaseInact;
    }
}
