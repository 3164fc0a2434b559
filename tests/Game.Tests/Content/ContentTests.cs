using System.Reflection;
using System.Text.RegularExpressions;
using KestromModule.Localization;
using KestromModule.Ombrel;
using KestromModule.ResourceCacheSystem;
using Record;
using Utility;

namespace Fennoway.Tests.Game;

/// <summary>What the code asks for by name. Misspelt, it would be missing only where a player comes by.</summary>
public sealed class ContentTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<(ParameterInfo Taker, string Name, Type By)> named = [.. TextArguments.In(typeof(Kit).Assembly)];

    public ContentTests()
    {
        // It has a page more.
        Define.IsEditorBuild = true;
        host.Host.StartGame(firstScene: null);
        // What speaks English now has been forgotten.
        LocalizationHelper.ChangeLanguage(Language.Korean);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_text_drawing_and_template_that_the_code_names_is_there()
    {
        Check(taker => taker.Name == "key" && IsOf(taker, typeof(LocalizationHelper)), IsTranslated);
        Assert.DoesNotContain(named, use => use.Taker.Member.Name == "set_Text" && !IsTranslated(use.Name) && !IsForMakers(use.By));
        Check(taker => taker is { Name: "name", Member.Name: "Art" }, Picture.HasArt);
        Check(taker => taker.Name == "icon", icon => Picture.HasArt("icon-" + icon));
        Check(taker => taker.Name is "popupName" or "itemName" or "page" || taker.Name == "name" && IsOf(taker, typeof(PageManager), typeof(Resources)), Resources.Has);
    }

    [Fact]
    public void Every_template_builds_and_speaks_the_players_language()
    {
        var english = from name in Names(taker => taker.Member.Name == nameof(Resources.Register) && IsOf(taker, typeof(Resources)))
            let template = Resources.Build(name)!
            where !template.Components.Any(part => IsForMakers(part.GetType()))
            from label in template.AllBelow<Label>(withInactive: true)
            where !IsTranslated(label.Text) && label.Node.Above<CheatObject>() == null
            select $"{name}: {label.Text}";
        Assert.Empty(english);
        Assert.Empty(host.Failures);
    }

    /// <summary>A gap that nobody fills fails where the text is to be shown, and takes the page along.</summary>
    [Fact]
    public void Every_translation_has_the_gaps_of_its_text()
    {
        var others = from file in Directory.GetFiles(Resources.PathOf("localization"), "*.json")
            from text in Resources.Json<LocalizationStringInfo[]>(file)!
            from value in text.values
            where !Gaps(value).SequenceEqual(Gaps(text.key))
            select $"{text.key}: {value}";
        Assert.Empty(others);

        static IEnumerable<string> Gaps(string text) => Regex.Matches(text, @"[{}]\d*").Select(gap => gap.Value).Order();
    }

    [Fact]
    public void Every_booster_has_its_texts_its_pictures_and_a_place_in_the_wallet()
    {
        var wallet = Resources.Text("config/TobrinScriptable.json");
        Assert.All(BoosterInfo.All, booster =>
        {
            Assert.All([booster.Title, booster.Text], text => Assert.True(IsTranslated(text), text));
            Assert.True(Picture.HasArt("icon-" + booster.Sign), booster.Sign);
            Assert.NotNull(SpriteCacheHelper.Get(booster.Picture));
            Assert.Contains($"\"id\": \"{booster.Id}\"", wallet);
        });
    }

    /// <summary>Numbers and Korean words need no translation.</summary>
    static bool IsTranslated(string text) =>
        Regex.IsMatch(text, "[가-힣]") || !Regex.IsMatch(text, "[A-Za-z]{2}") || LocalizationHelper.TryGetString(text, out var korean) && korean != "";

    static bool IsForMakers(Type type) => Regex.IsMatch(type.FullName!, "KitPage|EditPage|LevelEditor|Cheat");

    void Check(Func<ParameterInfo, bool> takesThem, Func<string, bool> isThere) =>
        Assert.DoesNotContain(Names(takesThem), name => !isThere(name));

    string[] Names(Func<ParameterInfo, bool> takesThem)
    {
        string[] names = [.. named.Where(use => takesThem(use.Taker)).Select(use => use.Name)];
        Assert.NotEmpty(names);
        return names;
    }

    static bool IsOf(ParameterInfo taker, params Type[] types) => types.Contains(taker.Member.DeclaringType);
}
