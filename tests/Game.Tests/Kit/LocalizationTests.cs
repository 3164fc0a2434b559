using KestromModule.Localization;

namespace Fennoway.Tests.Game;

public sealed class LocalizationTests
{
    const string Texts = """
        [
          { "key": "Language", "values": ["Korean", "English", "Elvish"] },
          { "key": "both", "values": ["둘", "both of them", "?"] },
          { "key": "english", "values": ["", "line[newline]break\\n"] },
          { "key": "empty", "values": ["", ""] },
          { "key": "both", "values": ["again", "again"] }
        ]
        """;

    sealed class Manager : BaseLocalizationManager
    {
        public Manager() => localizationString.LoadStringInfosFromJson(Texts);
    }

    [Theory]
    [InlineData(Language.Korean, "both", "둘", false)]
    [InlineData(Language.English, "both", "both of them", false)]
    [InlineData(Language.Korean, "english", "line\nbreak\n", false)]
    [InlineData(Language.French, "english", "line\nbreak\n", false)]
    [InlineData(Language.English, "empty", "", false)]
    [InlineData(Language.Korean, "no[newline]body", "no\nbody", true)]
    public void English_stands_in_for_what_is_not_translated(Language language, string key, string expected, bool isMissing)
    {
        using var app = new TestApp();
        LocalizationHelper.SetManager(new Manager());
        LocalizationHelper.ChangeLanguage(language);
        Assert.Equal(expected, LocalizationHelper.GetString(key));
        Assert.Equal(isMissing, app.Failures.Any(line => line.Contains("LocalizationString Not Found: " + key)));
        Assert.Contains(app.Failures, line => line.Contains("[Korean, both]"));
    }

    [Fact]
    public void Who_speaks_a_language_that_the_game_does_not_reads_the_english_text_and_not_its_key()
    {
        using var app = new TestApp();
        LocalizationHelper.ChangeLanguage(Language.French);
        var label = Kit.Text("Do you really want to exit the game?");
        app.Root.Holds(label);
        Assert.Equal("Do you really want\nto exit the game?", label.Text);
    }

    [Fact]
    public void Labels_follow_the_language_which_is_remembered()
    {
        using var app = new TestApp();
        var node = new Node("Settings", app.Root);
        var label = node.Add<Label>();
        node.Add<LocalizationText>();
        Assert.Equal("Settings", label.Text);

        LocalizationHelper.ChangeLanguage(Language.Korean);
        Assert.Equal("설정", label.Text);

        node.Active = false;
        LocalizationHelper.ChangeLanguage(Language.English);
        Assert.Equal("설정", label.Text);
        node.Active = true;
        Assert.Equal("Settings", label.Text);

        LocalizationHelper.ChangeLanguage(Language.Korean);
        Assert.Equal(Language.Korean, new LoadAllLocalizationManager().GetLanguage());
        Assert.Empty(app.Failures);
    }
}
