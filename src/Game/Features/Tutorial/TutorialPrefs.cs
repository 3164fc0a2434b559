namespace Fennoway.Game;

/// <summary>Remembers which tutorials the player has seen.</summary>
public sealed class TutorialPrefs(int slot)
{
    sealed class State { public readonly Dictionary<int, TutorialPrefs> Known = []; }

    string Key => $"ShownTutorial{slot}";

    public static TutorialPrefs LevelIndex(int slot)
    {
        var known = Run.Get<State>().Known;
        return known.TryGetValue(slot, out var found) ? found : known[slot] = new TutorialPrefs(slot);
    }

    public bool GetShown() => SettingsStore.GetInt(Key) == 1;
    public void SetShown(bool shown = true) => SettingsStore.SetInt(Key, shown ? 1 : 0);

    /// <summary>Whether it was seen before; from now on it was.</summary>
    public bool Shown()
    {
        if (GetShown()) return true;
        SetShown();
        return false;
    }

    public static void ClearAllRecords()
    {
        for (var slot = 0; slot < 40; slot++) SettingsStore.Delete(LevelIndex(slot).Key);
    }
}
