namespace Fennoway.Engine;

/// <summary>Texts that nobody but the player may read, such as a session key. They stand in a file of their own with that right.</summary>
public static class SecretStore
{
    internal sealed class State() : ValueTable("secrets", isSecret: true);

    static State My => Run.Get<State>();

    public static string? Get(string key) => My.Get<string?>(key, null);
    public static bool Has(string key) => My.Has(key);

    /// <summary>On the disk when it returns.</summary>
    public static void Set(string key, string value)
    {
        My.Set(key, value);
        My.Save();
    }

    public static void Delete(string key)
    {
        My.Delete(key);
        My.Save();
    }

    /// <summary>For what found the disk full when it changed.</summary>
    internal static void Save() => My.Save();
}
