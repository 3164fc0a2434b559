namespace Popups;

/// <summary>Tells what a win streak is. Whoever sees it for the first time goes straight on to the next level.</summary>
public sealed class WinstreakOpenPopup : BasePopupHandler
{
    const int Steps = 7, Reached = 2;

    WinstreakItem[] example = [];
    bool haveEverSeen;

    public static Task AskAsync() => PopupManager.ShowAsync(nameof(WinstreakOpenPopup));

    public static Node Build() => Kit.Popup<WinstreakOpenPopup>("Win Streak", 760, popup =>
    [
        Kit.Well(576, 226).At(0, -251),
        popup.BuildExample().At(0, -250),
        Kit.Bold("Win levels in a row\nand collect the rewards!").At(0, -430),
        Kit.Text("Lose a level and it starts over.", 32, Kit.Soft, room: 568).At(0, -520),
        Kit.MainButton("OK", popup.OnClickPlay).At(0, -630),
    ]);

    /// <summary>A piece of the road, with the tyre on its way.</summary>
    Node BuildExample()
    {
        var road = Kit.Box(0, 0, WinstreakRoad.Build()).At(-398, 0);
        example = [.. Enumerable.Range(0, Steps).Select(i => WinstreakItem.Build().At((i + 0.5f) * WinstreakRoad.Step, 0).Get<WinstreakItem>()!)];
        var window = Kit.Box(570, WinstreakRoad.Height, road.Holds([.. example]));
        window.Add<Mask>(mask => mask.Radius = 25);
        return window;
    }

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        haveEverSeen = HaveEverSeen(nameof(WinstreakOpenPopup));
        for (var i = 0; i < Steps; i++) example[i].Setup(i, Reached);
    }

    public void OnClickPlay()
    {
        if (haveEverSeen) OnClickClose();
        else PlayAsync().Forget();
    }

    static async Task PlayAsync()
    {
        PopupManager.CloseByName(nameof(WinstreakOpenPopup));
        await PopupManager.UntilStill();
        IHome.Current?.OnClickPlay();
    }
}
