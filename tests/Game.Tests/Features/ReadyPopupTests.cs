using Popups;
using Record;
using Tessaro;

namespace Fennoway.Tests.Game;

public sealed class ReadyPopupTests
{
    /// <summary>All boosters are open, and none is new.</summary>
    const int LateLevel = 99;

    [Theory]
    [InlineData("magnet", "ReadyBoosterMagnet", 1, 2)]
    [InlineData("slot,magnet", "ReadyBoosterMagnet,ReadyBoosterExtraSlot", 1, 1)]
    [InlineData("magnet,magnet", "", 2, 2)]
    [InlineData("", "", 2, 2)]
    public void The_chosen_boosters_are_paid_for_on_play(string taps, string taken, int magnetsLeft, int slotsLeft)
    {
        using var app = new PopupTable();
        Wallet.Gain(Item.ReadyMagnet, 2);
        Wallet.Gain(Item.ReadyExtraSlot, 2);
        var answer = app.Open("ReadyPopup", LateLevel);
        foreach (var booster in taps.Split(',', StringSplitOptions.RemoveEmptyEntries)) app.Click(booster);
        Assert.Equal(2, Wallet.GetItemCount(Item.ReadyMagnet));

        app.Click("PLAY");

        var result = Assert.IsType<ReadyPopupResult>(app.Await(answer));
        Assert.True(result.isPlay);
        Assert.Equal(taken, string.Join(',', result.selectedBoosters));
        Assert.Equal((magnetsLeft, slotsLeft), (Wallet.GetItemCount(Item.ReadyMagnet), Wallet.GetItemCount(Item.ReadyExtraSlot)));
    }

    [Fact]
    public void A_bought_booster_waits_for_another_tap_and_says_so()
    {
        using var app = new PopupTable();
        Wallet.Gain(Item.Coin, 180);
        app.Open("ReadyPopup", LateLevel);
        app.Click("magnet");
        app.Click("180");
        app.Until(() => Says("Tap it to take it along."), 5);
        app.Click("magnet");
        Assert.True(app.Popup.Node.Below<ReadyBoosters>()!.All[0].IsSelected);
        Assert.True(Says("Start with a booster"));

        bool Says(string text) => app.Popup.Node.AllBelow<Label>().Any(label => label.Text == text);
    }

    [Fact]
    public void A_free_booster_stays_chosen_and_costs_nothing()
    {
        using var app = new PopupTable();
        Wallet.Gain(Item.ReadyExtraSlot, 1);
        var answer = app.Open("ReadyPopup", LateLevel);
        var boosters = app.Popup.Node.Below<ReadyBoosters>()!;
        boosters.All[1].IsFree = true;
        boosters.Init(LateLevel);

        app.Click("slot");
        app.Click("PLAY");

        Assert.Equal([BoosterIndex.ReadyBoosterExtraSlot], ((ReadyPopupResult)app.Await(answer)!).selectedBoosters);
        Assert.Equal(1, Wallet.GetItemCount(Item.ReadyExtraSlot));
    }

    [Fact]
    public void Level_4_introduces_the_boosters_once_and_gives_three_of_each()
    {
        using var app = new PopupTable();
        for (var showing = 0; showing < 2; showing++)
        {
            app.Open("ReadyPopup", 3);
            // The first time through the hint that asks for it.
            app.Click("magnet");
            Assert.Equal([true, false], app.Popup.Node.Below<ReadyBoosters>()!.All.Select(booster => booster.IsSelected));
            app.Click("close");
            Assert.Equal((3, 3), (Wallet.GetItemCount(Item.ReadyMagnet), Wallet.GetItemCount(Item.ReadyExtraSlot)));
        }
    }

    [Fact]
    public void Whoever_is_cut_off_while_level_4_gives_them_has_all_of_them_at_the_next_start()
    {
        using var folder = new TestFolder();
        List<TestFolder> killed = [];
        using (var app = new PopupTable(folder.Path))
        {
            Owned.itemChangedCallback += (_, _) => killed.Add(folder.Snapshot());
            app.Open("ReadyPopup", 3);
        }
        Assert.NotEmpty(killed);
        foreach (var left in killed)
        {
            using var files = left;
            using var app = new PopupTable(left.Path);
            app.Open("ReadyPopup", 3);
            Assert.Equal((3, 3), (Wallet.GetItemCount(Item.ReadyMagnet), Wallet.GetItemCount(Item.ReadyExtraSlot)));
        }
    }

    [Fact]
    public void Before_level_4_a_booster_only_tells_when_it_opens()
    {
        using var app = new PopupTable();
        Wallet.Gain(Item.ReadyMagnet, 1);
        var answer = app.Open("ReadyPopup", 2);
        Assert.DoesNotContain(app.Popup.Node.AllBelow<Label>(), label => label.Text == "Start with a booster");
        app.Click("magnet");
        Assert.Contains(Scene.Kept.Root.AllBelow<Label>(), label => label.Text == "It will open at Level 4");
        app.Click("PLAY");
        Assert.Empty(((ReadyPopupResult)app.Await(answer)!).selectedBoosters);
        Assert.Equal(1, Wallet.GetItemCount(Item.ReadyMagnet));
    }
}
