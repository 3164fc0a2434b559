using KestromModule.Ombrel;
using Popups;
using Record;
using ToastMessageSystem;

namespace Fennoway.Tests.Game;

/// <summary>What a bad disk, a torn file or another program may have done to the game and its player.</summary>
public class DamageTests
{
    [Theory]
    [InlineData("STORE_PAID_DELIVERIES", "{")]
    [InlineData("STORE_PAID_DELIVERIES", "5")]
    [InlineData("STORE_PAID_DELIVERIES", "[null]")]
    [InlineData("KestromPlatform_BackupLogs_Objects", "[null]")]
    [InlineData("Alarm", "[null]")]
    [InlineData("Alarm", "{")]
    [InlineData("wallet_inventory", """["\ud83d",3]""")]
    [InlineData("infinite_heart", "no timer")]
    public void A_stored_value_that_cannot_be_read_keeps_nobody_from_playing_and_is_told_once(string key, string text)
    {
        using var folder = new TestFolder();
        using (new TestHost(folder.Path)) SettingsStore.SetString(key, text);
        using (var game = new TestApp(folder.Path, Scenes.Boot)) game.Until(() => PageManager.CurrentPage != null);

        using var again = new TestApp(folder.Path, Scenes.Boot);
        again.Until(() => PageManager.CurrentPage != null);
        Assert.Empty(again.Failures);
    }

    [Theory]
    [InlineData("config/TobrinScriptable.json")]
    [InlineData("config/pexoconsent.configuration.json")]
    [InlineData("levels/LevelSettings.json")]
    [InlineData("levels/MASTER/000_NORMAL/000_NORMAL/1.json")]
    public void A_damaged_file_of_the_game_ends_it_and_is_named(string file)
    {
        using var assets = new ChangedAssets();
        using var game = new TestHost();
        assets.Use(file, "{ half a fi");
        game.Host.StartGame(Scenes.Boot);
        game.Until(() => game.Host.IsOver);
        Assert.Contains(file, Fennoway.Engine.App.Failure);
    }

    [Fact]
    public void The_player_hears_once_that_the_disk_keeps_nothing()
    {
        using var folder = new TestFolder();
        var disk = new FullDisk();
        using var game = new TestHost(folder.Path, disk: disk);
        disk.IsFull = true;
        game.Host.StartGame();
        game.Until(IsWarned);
        SecretStore.Set("key", "1");
        for (var second = 0; second < 10; second++)
        {
            SettingsStore.SetInt("second", second);
            SettingsStore.Save();
            game.Step(1);
        }
        Assert.Single(game.Failures);
        Assert.False(IsWarned());

        // Also what is written only when it changes.
        disk.IsFull = false;
        game.Steps(3, seconds: 1);
        game.Meanwhile(() => SettingsStore.IsKept);
    }

    [Fact]
    public void Nobody_misses_that_warning_for_the_offer_of_a_booster()
    {
        using var folder = new TestFolder();
        using (new TestApp(folder.Path)) PlayerInfo.HighestClearedLevelIndex = 10;
        var disk = new FullDisk();
        using var game = new PlayedGame(folder.Path, disk: disk);
        game.ArriveHome();
        game.Begin(12);
        game.Expect("PlayPage");
        disk.IsFull = true;
        Wallet.Gain(Item.Coin, 1);
        game.Until(IsWarned);
        game.Click("undo");
        game.Expect("PlayPage", nameof(BoosterItemPopup));
        Assert.True(IsWarned());
    }

    static bool IsWarned() => Scene.All<ToastMessageView>().SelectMany(view => view.Node.AllBelow<Label>()).Any(label => label.Text.Contains("cannot be saved"));
}
