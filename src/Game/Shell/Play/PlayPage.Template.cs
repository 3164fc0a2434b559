using OverlayStatusSystem;
using Tessaro;
using Utility;

namespace Pages;

// What the page is built of: two boards side by side, and above them the bar, the boosters and the ribbon.
public sealed partial class PlayPage
{
    /// <summary>The ribbon's night covers the banner, too, as that of the popup does.</summary>
    const int AboveBoards = -8000, RibbonOrder = -5500;

    public static Node Build()
    {
        var root = new Node(nameof(PlayPage)).Fill();
        root.Add<PlayPage>().Furnish();
        return root;
    }

    void Furnish()
    {
        var boards = new[] { View.Build(), View.Build() };
        views = [.. boards.Select(board => board.Get<View>()!)];
        playBoosters =
        [
            PlayBoosterUI.Build(PlayBoosterType.Undo, OnClickUndo).At(-172, 45),
            PlayBoosterUI.Build(PlayBoosterType.Return, OnClickReturn).At(0, 45),
            PlayBoosterUI.Build(PlayBoosterType.Shuffle, OnClickShuffle).At(172, 45),
        ];
        boosterRoot = Kit.Box(0, 0, [.. playBoosters]).At(0, BoosterY, Side.Bottom);
        var bar = LevelStatusView.Build();
        levelStatusView = bar.Get<LevelStatusView>()!;
        var top = Kit.Box(0, 0, bar, Kit.Tool("gear", OnClickSetting).At(284, 2)).At(0, -74, Side.Top);
        top.Add<FitsScreen>(fits => fits.Width = 700);
        var above = new Node("Above").Fill();
        above.Add<Canvas>(canvas => canvas.Order = AboveBoards);
        above.Holds(top, boosterRoot, BuildCheats().At(0, -150, Side.Top));

        clearRibbonAnimator = ClearRibbon.Build(RibbonOrder);
        clearRibbonAnimator.Node.Active = false;
        var tutorial = TutorialHandler.Build();
        tutorialHandler = tutorial.Get<TutorialHandler>()!;
        ground = PlayGround.Build();
        Node.Holds(ground).Holds(boards).Holds(above, clearRibbonAnimator, tutorial);
    }

    Node BuildCheats()
    {
        (string Name, Action Cheat)[] cheats =
            [("Fail", CheatFail), ("Clear", CheatClear), ("Prev", CheatPrev), ("Next", CheatNext), ("Restart", CheatStartGame)];
        return Kit.Row(676, 56, 8, [.. cheats.Select(cheat => Kit.Button(cheat.Name, Tone.Grey, cheat.Cheat, 128, 52).Node)]).Add<CheatObject>();
    }
}
