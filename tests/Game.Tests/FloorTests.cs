using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Fennoway.Tests.Game;

/// <summary>Keeps the folders of `src/Platform` and `src/Game` in the order of the table in docs/README.md: each knows only those above it.</summary>
public partial class FloorTests
{
    sealed record Source(string File, string Code)
    {
        public string Folder => string.Join('/', File.Split('/').Take(2));
        public IEnumerable<string> Types => Found(DeclaredType());
        /// <summary>A member of its own may be called as a type elsewhere.</summary>
        public IEnumerable<string> UsedNames => Found(CapitalName()).Except(Found(DeclaredMember()));

        IEnumerable<string> Found(Regex what) => what.Matches(Code).Select(match => match.Groups["name"].Value);
    }

    [Fact]
    public void No_folder_names_a_type_that_lies_below_it_in_the_table()
    {
        var root = Path.GetFullPath("../../..", ThisFile());
        var docs = File.ReadAllText($"{root}/docs/README.md").Split("## The floors of")[1];
        var floors = FolderInTable().Matches(docs).Select(row => row.Groups["name"].Value).ToList();
        var sources = ReadAll($"{root}/src", "Platform", "Game");
        // A name that is theirs, too, points there.
        var beneath = ReadAll($"{root}/src", "Engine", "Foundation");
        Assert.Empty(sources.Select(source => source.Folder).Except(floors));

        int FloorOf(Source source) => floors.IndexOf(source.Folder);
        var homes = (from source in beneath.Concat(sources) from type in source.Types group FloorOf(source) by type)
            .ToDictionary(type => type.Key, type => type.Min());
        var upwards =
            from source in sources
            from name in source.UsedNames
            where homes.GetValueOrDefault(name) > FloorOf(source)
            select $"{source.File} names {name}, which lies in {floors[homes[name]]}";
        Assert.True(!upwards.Any(), string.Join('\n', upwards));
    }

    static string ThisFile([CallerFilePath] string file = "") => file;

    static List<Source> ReadAll(string root, params string[] projects) =>
    [
        .. from project in projects
        from file in Directory.EnumerateFiles($"{root}/{project}", "*.cs", SearchOption.AllDirectories)
        let name = Path.GetRelativePath(root, file)
        where !name.StartsWith($"{project}/obj/") && !name.StartsWith($"{project}/bin/")
        select new Source(name, CommentOrText().Replace(File.ReadAllText(file), match => string.Join(' ', match.Groups["code"].Captures))),
    ];

    [GeneratedRegex(@"^\| `(?<name>\w+/\w+)` \|", RegexOptions.Multiline)]
    private static partial Regex FolderInTable();

    /// <summary>Texts may have code in them, or be the name by which a page or popup is called.</summary>
    [GeneratedRegex("""//.*|\$"(\{(?<code>[^{}]*)\}|\\.|[^"\\\n])*"|"(?<code>\w+(Page|Popup))"|"(\\.|[^"\\\n])*"|'(\\.|[^'\\\n])+'""")]
    private static partial Regex CommentOrText();

    [GeneratedRegex(@"^(?:[a-z]+ )*(?:class|struct|record|interface|enum) (?<name>\w+)", RegexOptions.Multiline)]
    private static partial Regex DeclaredType();

    [GeneratedRegex(@"(?<![\w.])(?<name>[A-Z]\w*)")]
    private static partial Regex CapitalName();

    /// <summary>After its type, or where it gets its value.</summary>
    [GeneratedRegex("""
        ^\ +(?:(?!(?:return|new|await|throw|is|not|or|else|case)\ )[\w.<>\[\]?,]+\ )+(?<name>\w+)(?:\ =>|;|\ \{|\()
        |(?<name>\w+)\ =\s
        """, RegexOptions.Multiline | RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex DeclaredMember();
}
