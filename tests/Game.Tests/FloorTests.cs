using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Fennoway.Tests.Game;

/// Keeps the folders of `src/Game` in the order in which docs/README.md lists them.
public partial class FloorTests
{
    sealed record Source(string File, int Floor, string Text);

    static string Root([CallerFilePath] string file = "") => Path.GetFullPath("../../..", file);

    [Fact]
    public void No_folder_of_the_game_names_a_type_of_one_below_it_in_the_table()
    {
        var docs = File.ReadAllText(Path.Combine(Root(), "docs/README.md"));
        var floors = FolderInTable().Matches(docs[docs.IndexOf("## The floors")..]).Select(row => row.Groups[1].Value).ToList();
        var game = Path.Combine(Root(), "src/Game");
        var sources = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(game, file))
            .Where(file => !file.StartsWith("obj/") && !file.StartsWith("bin/"))
            .Select(file => new Source(file, floors.IndexOf(file.Split('/')[0]), NoCode().Replace(File.ReadAllText(Path.Combine(game, file)), "")))
            .ToList();
        Assert.All(sources, source => Assert.True(source.Floor >= 0, $"{source.File} lies in a folder that the table does not name."));

        var homes = sources.SelectMany(source => DeclaredType().Matches(source.Text).Select(type => (Name: type.Groups[1].Value, source.Floor)))
            .GroupBy(type => type.Name, type => type.Floor).ToDictionary(type => type.Key, type => type.Min());
        var upwards =
            from source in sources
            let members = DeclaredMember().Matches(source.Text).Select(member => member.Groups["name"].Value).ToHashSet()
            from name in Name().Matches(source.Text).Select(name => name.Value).Distinct()
            where homes.GetValueOrDefault(name) > source.Floor && !members.Contains(name)
            select $"{source.File} names {name}, which lies in {floors[homes[name]]}.";
        Assert.True(!upwards.Any(), string.Join('\n', upwards));
    }

    [GeneratedRegex(@"^\| `(\w+)` \|", RegexOptions.Multiline)]
    private static partial Regex FolderInTable();

    /// Comments and texts.
    [GeneratedRegex("""//.*|"(\\.|[^"\\\n])*"|'(\\.|[^'\\\n])+'""")]
    private static partial Regex NoCode();

    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|record|interface|enum) (\w+)", RegexOptions.Multiline)]
    private static partial Regex DeclaredType();

    /// A name of one's own may be that of a type elsewhere.
    [GeneratedRegex(@"^ +(?:(?!(?:return|new|await|throw|is|not|or|else|case) )[\w.<>\[\]?,]+ )+(?<name>\w+)(?: =>|;| \{|\()|(?<name>\w+) = ", RegexOptions.Multiline)]
    private static partial Regex DeclaredMember();

    [GeneratedRegex(@"(?<![\w.])[A-Z]\w*")]
    private static partial Regex Name();
}
