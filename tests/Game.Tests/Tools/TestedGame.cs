using KestromModule.CheatPad;
using Record;

namespace Fennoway.Tests.Game;

/// <summary>The game at home with sixteen levels cleared, in the hands of somebody who may cheat.</summary>
static class TestedGame
{
    public static PlayedGame Start(TestFolder folder)
    {
        using (new TestApp(folder.Path))
        {
            PlayerInfo.HighestClearedLevelIndex = 15;
            Profile.SetUserLv(Profile.DEFAULT_USER_LV | Profile.ENABLE_CHEAT);
        }
        var game = new PlayedGame(folder.Path);
        game.ArriveHome();
        return game;
    }

    public static CheatPadObject Pad => CheatPadManager.Instance.CheatPadObject!;
    public static IEnumerable<string> Tabs => Pad.CheatViewInfos.Select(info => info.tab.Node.Below<Label>()!.Text);

    /// <summary>Opens the panel at that tab, as a tester does.</summary>
    public static void OpenTab(this PlayedGame game, string title)
    {
        if (!Pad.IsActive) game.HoldRightButton();
        game.Tap(Pad.CheatViewInfos.First(info => info.tab.Node.Below<Label>()!.Text == title).tab);
        game.Steps(3);
    }

    public static void HoldRightButton(this PlayedGame game)
    {
        InputQueue.KeyDown("MouseRight");
        game.Steps(40);
        InputQueue.KeyUp("MouseRight");
        game.Step();
    }

    public static void Press(this PlayedGame game, string button) =>
        game.Tap(Pad.Node.AllBelow<PushButton>().First(one => one.Text == button));

    /// <summary>What is typed beside that name.</summary>
    public static CheatPadInputField Field(string name) => Pad.Node.AllBelow<CheatPadInputField>().First(field => field.Node.Name == name);
}
