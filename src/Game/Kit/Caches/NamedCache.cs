using System.Globalization;

namespace KestromModule.ResourceCacheSystem;

/// <summary>Things that screens fetch by name instead of holding on to them.</summary>
public class NamedCache<T>(string notFound) where T : class
{
    readonly Dictionary<string, T> entries = [];

    public void Add(IReadOnlyDictionary<string, T> table)
    {
        foreach (var (name, entry) in table) entries[name] = entry;
    }

    public void Remove(IEnumerable<string> names)
    {
        foreach (var name in names) entries.Remove(name);
    }

    /// <summary>None, with a line in the log, for a name that nobody knows.</summary>
    public T? Get(string name)
    {
        if (entries.TryGetValue(name, out var known)) return known;
        if (Find(name) is { } found) return entries[name] = found;
        Log.Plain(string.Format(CultureInfo.InvariantCulture, notFound, name));
        return null;
    }

    protected virtual T? Find(string name) => null;

    /// <summary>Where a cache is asked before anything was put into it.</summary>
    internal static TResult? Missing<TResult>(string table, string content) where TResult : class
    {
        Log.Error($"{table}이 없어서 초기화되지 않았어요. Resources폴더에서 우클릭 > Create > KestromModule > ResourceCacheSystem > " +
            $"Create {table} 으로 스크립터블오브젝트를 만들고 {content}를 등록해주세요.");
        return null;
    }
}
