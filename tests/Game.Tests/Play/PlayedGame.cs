using System.Numerics;
using HeartSystem;
using KestromModule.Core;
using KestromModule.Ombrel;
using Pages;
using Popups;
using Tessaro;

namespace Fennoway.Tests.Game;

/// <summary>The whole game as a player has it in their hands: they see pages and popups, press what they see, and wait.</summary>
sealed class PlayedGame(string? dataFolder = null, RunningServices? services = null, string logService = "", Disk? disk = null)
    : TestApp(dataFolder, Scenes.Boot, services, logService, disk)
{
    readonly CarefulPlayer player = new();

    public string Page => PageManager.IsChanging ? "" : PageManager.CurrentPage?.GetName() ?? "";
    public string Popup => PopupManager.IsChanging ? "" : PopupManager.CurrentPopup?.GetName() ?? "";
    public bool IsLocked => ScreenLock.IsLock || ScreenMultiLock.IsLock;

    PlayPage Play => (PlayPage)PageManager.CurrentPage!;
    public Controller Rules => Play.Controller!;
    public View Board => Play.Node.AllBelow<View>().Single(view => view.Controller == Rules);

    public void Expect(string page, string popup = "", double seconds = 20)
    {
        try { Until(() => Page == page && Popup == popup && !IsLocked, seconds); }
        catch (TimeoutException e)
        {
            throw new TimeoutException($"Expected {page} {popup}, but there is {Page} {Popup}{(IsLocked ? ", locked" : "")}", e);
        }
        // The curtain behind a popup that has gone keeps taps for a moment.
        Steps(12);
    }

    /// <summary>What bears that name or that text.</summary>
    public void Click(string name)
    {
        var root = (PopupManager.CurrentPopup as Component ?? (Component)PageManager.CurrentPage!).Node;
        var button = root.AllBelow<Button>().First(b => b.Node.Name == name || b is PushButton { Text: var text } && text == name);
        this.Tap(button);
    }

    /// <summary>Drives karts off until the phase is over.</summary>
    public void PlayPhase()
    {
        Until(() => Page == "PlayPage" && Popup is "" or "TutorialPopup" && !IsLocked);
        FollowTutorial();
        var rules = Rules;
        // As fast as fingers go; now and then they look what has become of it.
        for (var taps = 1; !rules.IsOver; taps++)
        {
            if (taps % 20 == 0 || player.GetIndexToInput(rules) is not (>= 0 and var next)) DriveOne();
            else
            {
                this.Press(Board.GetTileView(rules.Tiles[next])!);
                Steps(4);
            }
        }
        Rest();
    }

    /// <summary>Taps what the finger shows, or anywhere.</summary>
    public void FollowTutorial()
    {
        while (PopupManager.CurrentPopup is TutorialPopup)
        {
            if (Board.Node.Below<TutorialTouchHandler>() is { } target) this.Press(target);
            else this.Tap(Vector2.Zero);
            Until(() => !Board.IsAnimation && !IsLocked);
        }
    }

    /// <summary>To the main page, past whatever it asks by itself.</summary>
    public void ArriveHome()
    {
        var calm = 0;
        Until(() =>
        {
            if (Page != "MainPage" || IsLocked) calm = 0;
            else if (Popup != "")
            {
                this.Key("Escape");
                calm = 0;
            }
            return ++calm > 30;
        });
    }

    /// <summary>From the home page.</summary>
    public void Begin(int level)
    {
        Click($"LEVEL {level}");
        Expect("MainPage", "ReadyPopup");
        // Where the level opens a booster, the first tap only closes what is said of it.
        while (Popup == "ReadyPopup") Click("PLAY");
    }

    /// <summary>Wins it without playing, up to the moment before the player is praised.</summary>
    public void SkipLevel(int level)
    {
        Begin(level);
        SkipPhases(LevelLoader.PhasePerLevel);
    }

    public void SkipPhases(int count)
    {
        for (; count > 0; count--)
        {
            Expect("PlayPage");
            Rules.ClearGame();
        }
    }

    /// <summary>All phases of a level, to the popup that praises the player. When they fail they have a rest until their heart is back, and try
    /// again.</summary>
    public void PlayLevel()
    {
        for (var phase = 0; phase < LevelLoader.PhasePerLevel; phase++)
        {
            PlayPhase();
            if (!Rules.IsFailed) continue;
            GiveUp();
            Step(HeartManager.HEART_CHARGE_MINUTE * 60);
            Click("RETRY");
            phase = -1;
        }
        Expect("PlayPage", "ClearPopup");
    }

    /// <summary>Declines to play on, twice where something is lost.</summary>
    public void GiveUp()
    {
        Expect("PlayPage", "ContinuePopup");
        while (Popup == "ContinuePopup")
        {
            Click("close");
            Until(() => !IsLocked && Popup != "");
        }
        Expect("PlayPage", "FailPopup");
    }

    /// <summary>From the board, up to the question whether they mean it.</summary>
    public void AskToExit()
    {
        Expect("PlayPage");
        Click("gear");
        Expect("PlayPage", "SettingPopup");
        Click("Exit level");
        Expect("PlayPage", "ExitPopup");
    }

    /// <summary>Fills the row with a kart of each colour. The phase may have too few of them, so those that leave are painted.</summary>
    public void LoseLevel()
    {
        Expect("PlayPage");
        while (!Rules.IsFailed)
        {
            var next = Free(Rules).First();
            next.Piece!.Color = Constants.UsableColors.First(color => Rules.Memory.All(piece => piece.Color != color));
            Drive(next);
        }
    }

    /// <summary>Also one of those that were put aside, when no other can leave.</summary>
    public void DriveOne()
    {
        var next = player.GetIndexToInput(Rules);
        if (next >= 0) Drive(Rules.Tiles[next]);
        else
        {
            this.Press(Board.TempMemoryViews[0].CellRoot);
            Rest();
        }
    }

    void Drive(Tile tile)
    {
        this.Press(Board.GetTileView(tile)!);
        Rest();
    }

    public void Rest() => Until(() => !Board.IsAnimation);

    static IEnumerable<Tile> Free(Controller rules) => rules.ActiveTiles.Where(tile => tile.Piece is NormalPiece);
}
