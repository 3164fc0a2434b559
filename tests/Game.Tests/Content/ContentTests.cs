using System.Reflection;
using KestromModule.Localization;
using KestromModule.Ombrel;

namespace Fennoway.Tests.Game.Content;

/// What the code asks for by name. Misspelt, it would be missing only where a player comes by.
public sealed class ContentTests : IDisposable
{
    readonly TestHost host = new();
    readonly List<(ParameterInfo Taker, string Name)> named = [.. TextArguments.In(typeof(Kit).Assembly)];

    public ContentTests()
    {
        // It has a page more.
        Define.IsEditorBuild = true;
        host.Host.StartGame(firstScene: null);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_text_drawing_and_template_that_the_code_names_is_there()
    {
        Check(taker => taker.Name == "key" && IsOf(taker, typeof(LocalizationHelper)), text => LocalizationHelper.TryGetString(text, out _));
        Check(taker => taker is { Name: "name", Member.Name: "Art" }, Picture.HasArt);
        Check(taker => taker.Name == "icon", icon => Picture.HasArt("icon-" + icon));
        Check(taker => taker.Name is "popupName" or "itemName" or "page" || taker.Name == "name" && IsOf(taker, typeof(PageManager), typeof(Resources)), Resources.Has);
    }

    [Fact]
    public void Every_template_builds()
    {
        Check(taker => taker.Member.Name == nameof(Resources.Register) && IsOf(taker, typeof(Resources)), name => Resources.Build(name) != null);
        Assert.Empty(host.Failures);
    }

    void Check(Func<ParameterInfo, bool> takesThem, Func<string, bool> isThere)
    {
        var names = named.Where(use => takesThem(use.Taker)).Select(use => use.Name).ToArray();
        Assert.NotEmpty(names);
        var missing = names.Where(name => !isThere(name));
        Assert.Empty(missing);
    }

    static bool IsOf(ParameterInfo taker, params Type[] types) => types.Contains(taker.Member.DeclaringType);
}
