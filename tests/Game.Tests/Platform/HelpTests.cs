using KestromPlatform.Core;

namespace Fennoway.Tests.Game;

public class HelpTests
{
    [Fact]
    public void The_desk_knows_who_asks_and_what_was_said_first_counts()
    {
        using var app = new TestApp();
        Help.SetCustomMetaData("user", "before the start");
        Help.ShowHelp();
        CloudMessages.TokenReceived += FirebaseInitializer.OnFIRTokenReceived;
        CloudMessages.Bring("early");
        app.Await(Platform.InitAsync());
        Help.SetCustomMetaData("user", "later");
        Platform.IsTargetingAdsAgreed = true;
        var opened = 0;
        SupportDesk.Shared.Connect(() => opened++, () => { });

        Help.ShowHelp();
        Assert.Equal(("early", 1, "helpshift"), (SupportDesk.Shared.PushToken, opened, PlatformContext.Instance!.recoverPoint));
        Assert.Equal(["before the start", Profile.VID, Platform.GetTargetingAdsAgreedTime()],
            new[] { "user", "vid", "agreed_ad_targeting_time" }.Select(key => SupportDesk.Shared.Player[key]));
    }

    [Fact]
    public void A_player_reads_an_answer_leaves_a_note_and_goes_back_to_the_game()
    {
        using var app = new PlayingApp();
        Popups.SettingPopup.ShowHelpDesk();
        app.Steps(20);
        Press("When do I get new hearts?");
        Assert.Contains(Scene.All<Label>(), label => label.IsRunning && label.Text.StartsWith("You get one every 30 minutes"));
        Press("Back");
        Press("Write to us");
        Press("Your note");
        app.Type("More ducks!");
        Press("OK");
        Assert.Equal(["More ducks!"], SupportDesk.Shared.Notes);
        Press("Back");
        Press("Close");
        app.Steps(20);
        Assert.DoesNotContain(Scene.All<PushButton>(), button => button.IsRunning);

        void Press(string name)
        {
            app.Tap(Scene.All<Component>().First(part => part.IsRunning && (part.Node.Name == name || part is Label { Text: var text } && text == name)).Node);
            app.Steps(5);
        }
    }

    [Fact]
    public void A_long_note_can_be_read_again_from_its_beginning_and_the_next_one_is_seen_at_once()
    {
        using var app = new PlayingApp();
        SupportDesk.Shared.Write(string.Join(' ', Enumerable.Repeat("More ducks!", 80)));
        SupportDesk.Shared.ShowConversation();
        app.Steps(20);
        var notes = Scene.All<ScrollView>().Single(view => view.Content?.Get<Label>()?.Text.Contains("ducks") == true);
        Assert.Equal(1, notes.Share.Y, 3);
        app.Wheel(notes.Node, 50);
        app.Steps(30);
        Assert.Equal(0, notes.Share.Y, 3);
        app.Type("And geese!");
        app.Key("Enter");
        app.Steps(5);
        Assert.Equal(1, notes.Share.Y, 3);
    }

    [Fact]
    public void Who_is_asked_to_write_gets_to_write()
    {
        using var app = new PopupTable();
        _ = app.Open("SendUsFeedbackPopup");
        app.Click("WRITE");
        app.Steps(30);
        app.Type("More ducks!");
        app.Key("Enter");
        Assert.Equal(["More ducks!"], SupportDesk.Shared.Notes);
        // The first one ends the typing, the second leads back to the game.
        app.Key("Escape");
        app.Key("Escape");
        app.Steps(20);
        Assert.Null(Scene.Kept.Root.Below<TextInput>());
    }

    [Fact]
    public void Stars_that_a_player_gives_are_lit_when_they_come_back()
    {
        using var app = new PlayingApp();
        Rate("4 stars");
        Rate("2 stars");
        Assert.Equal(2, LitStars());

        void Rate(string stars)
        {
            Popups.SettingPopup.ShowStoreRating();
            app.Steps(20);
            app.Tap(Scene.All<Button>().Single(button => button.Node.Name == stars).Node);
            app.Key("Escape");
        }

        int LitStars()
        {
            Popups.SettingPopup.ShowStoreRating();
            app.Steps(20);
            return Scene.All<Button>().Count(button => button.Node.Name.EndsWith(" stars") && button.Node.Children[0].Active);
        }
    }
}
