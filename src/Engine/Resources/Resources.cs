using System.Text.Json;

namespace Fennoway.Engine;

/// <summary>What the game loads by name: builders of nodes, and the files under assets/.</summary>
public static class Resources
{
    sealed class State
    {
        public readonly Dictionary<string, Func<Node>> Builders = [];
        public string Folder = Path.Combine(AppContext.BaseDirectory, "assets");
    }

    static State My => Run.Get<State>();

    /// <summary>The folder of the files; a test points it elsewhere.</summary>
    public static string Folder { get => My.Folder; set => My.Folder = value; }

    public static void Register(string name, Func<Node> build) => My.Builders[name] = build;
    public static bool Has(string name) => My.Builders.ContainsKey(name);

    /// <summary>A new node of that name, or none where nothing is registered. Inert until it hangs under a live node.</summary>
    public static Node? Build(string name, Node? parent = null) =>
        My.Builders.TryGetValue(name, out var build) ? Build(name, build, parent) : null;

    internal static Node Build(string name, Func<Node> build, Node? parent)
    {
        var node = build();
        node.Name = name + "(Clone)";
        node.Builder = build;
        if (parent != null) node.SetParent(parent, keepPlace: false);
        return node;
    }

    /// <summary>The path of a file under assets/, for instance "levels/MASTER/1_1.json".</summary>
    public static string PathOf(string file) => Path.Combine(Folder, file);
    public static string? Text(string file) => File.Exists(PathOf(file)) ? File.ReadAllText(PathOf(file)) : null;

    /// <summary>One that is damaged is named by the exception.</summary>
    public static T? Json<T>(string file)
    {
        if (Text(file) is not { } text) return default;
        try { return Engine.Json.Read<T>(text); }
        catch (JsonException e) { throw new JsonException($"The game's file {file} is damaged: {e.Message}", e); }
    }
}
