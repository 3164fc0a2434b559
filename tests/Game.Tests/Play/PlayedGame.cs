using System.Numerics;
using Fennoway.Testing;
using KestromModule.Core;
using KestromModule.Ombrel;
using Pages;
using Popups;
using Tessaro;

namespace Fennoway.Tests.Game.Play;

/// The whole game as a player has it in his hands: he sees pages and popups, presses what he sees, and waits.
sealed class PlayedGame(string? dataFolder = null) : TestApp(dataFolder, Scenes.Boot)
{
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
    }

    /// What bears that name or that text.
    public void Click(string name)
    {
        var root = (PopupManager.CurrentPopup as Component ?? (Component)PageManager.CurrentPage!).Node;
        var button = root.AllBelow<Button>().First(b => b.Node.Name == name || b is PushButton { Text: var text } && text == name);
        this.Tap(button);
    }

    /// Drives karts off until the phase is over.
    public void PlayPhase()
    {
        Until(() => Page == "PlayPage" && Popup is "" or "TutorialPopup" && !IsLocked);
        FollowTutorial();
        var (rules, board) = (Rules, Board);
        while (!rules.WaitUntilGameEnd().IsCompleted)
        {
            var tile = Next(rules) ?? throw new InvalidOperationException("No kart can leave");
            this.Press(board.GetTileView(tile)!);
            Until(() => !board.IsAnimation);
        }
    }

    /// Taps what the finger shows, or anywhere.
    void FollowTutorial()
    {
        while (PopupManager.CurrentPopup is TutorialPopup)
        {
            if (Board.Node.Below<TutorialTouchHandler>() is { } target) this.Press(target);
            else this.Tap(Vector2.Zero);
            Until(() => !Board.IsAnimation && !IsLocked);
        }
    }

    /// A free kart of the colour that the row has most of.
    static Tile? Next(Controller rules) => rules.ActiveTiles
        .Where(tile => tile.Piece is NormalPiece)
        .MaxBy(tile => rules.Memory.Count(piece => piece.Color == tile.Piece!.Color));
}
