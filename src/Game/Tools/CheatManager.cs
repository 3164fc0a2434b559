using System.Reflection;

namespace KestromModule.CheatPad;

/// <summary>The buttons that the developer's panel shows for the current page and popups.</summary>
public sealed class CheatManager : Singleton<CheatManager>
{
    readonly OrderedDictionary<object, List<CheatInfo>> cheatInfos = new(ReferenceEqualityComparer.Instance);

    /// <summary>Players have no panel: for them nothing is looked for.</summary>
    public void AddCheatButtons(object caller)
    {
        if (!Profile.IsEnableCheat || cheatInfos.ContainsKey(caller)) return;
        cheatInfos.Add(caller, [.. CheatsOf(caller)]);
    }

    public void RemoveCheatButtons(object caller) => cheatInfos.Remove(caller);

    /// <summary>In the order in which their owners came.</summary>
    public List<CheatInfo> GetCheatInfos() => [.. cheatInfos.Values.SelectMany(infos => infos)];

    static IEnumerable<CheatInfo> CheatsOf(object caller)
    {
        const BindingFlags all = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;
        foreach (var method in caller.GetType().GetMethods(all))
        {
            if (method.GetCustomAttribute<CheatAttribute>() is not { } cheat) continue;
            Log.Plain("attribute: " + cheat.ButtonName);
            yield return new CheatInfo(caller, method, cheat);
        }
    }
}
