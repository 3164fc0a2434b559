namespace Fennoway.Game;

/// <summary>Finds words that nobody should have to read, also when digits stand in for letters. The list says for each whether it counts only
/// by itself or, with a star, also inside of others.</summary>
public static class BadWordFilter
{
    const string List = "config/blocked-words.txt", Signs = "013457@$!", Letters = "oieastasi";

    sealed class State
    {
        public readonly HashSet<string> Words = [];
        public readonly List<string> Parts = [];
        public bool IsRead;
    }

    public static bool IsIn(string text)
    {
        var state = Read();
        var plain = string.Concat(text.ToLowerInvariant().Select(Letter));
        var words = plain.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // Dots and blanks between single letters hide nothing.
        if (words.All(word => word.Length == 1)) words = [string.Concat(words)];
        return Array.Exists(words, word => state.Words.Contains(word) || state.Parts.Exists(word.Contains));
    }

    static char Letter(char sign)
    {
        var known = Signs.IndexOf(sign);
        return known >= 0 ? Letters[known] : char.IsLetter(sign) ? sign : ' ';
    }

    static State Read()
    {
        var state = Run.Get<State>();
        if (state.IsRead) return state;
        state.IsRead = true;
        foreach (var line in (Resources.Text(List) ?? "").Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (line.EndsWith('*')) state.Parts.Add(line[..^1]);
            else state.Words.Add(line);
        return state;
    }
}
