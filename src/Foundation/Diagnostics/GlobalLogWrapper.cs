namespace KestromModule.Utility;

/// <summary>What is put around wrapped log texts.</summary>
public static class GlobalLogWrapper
{
    sealed class State { public string? Prefix, Postfix; }

    static State My => Run.Get<State>();

    public static string? Prefix { get => My.Prefix; set => My.Prefix = value; }
    public static string? Postfix { get => My.Postfix; set => My.Postfix = value; }

    public static void Reset() => Prefix = Postfix = null;
}
