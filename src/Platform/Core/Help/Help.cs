namespace KestromPlatform.Core;

/// <summary>The way to the support desk, once one has connected itself.</summary>
public static class Help
{
    sealed class State
    {
        public Action? ShowHelp, ShowContact;
        public Action<string, string>? SetCustomMetaData;
    }

    static State My => Run.Get<State>();

    public static Action? OnShowHelp { get => My.ShowHelp; set => My.ShowHelp = value; }
    public static Action? OnShowContact { get => My.ShowContact; set => My.ShowContact = value; }
    public static Action<string, string>? OnSetCustomMetaData { get => My.SetCustomMetaData; set => My.SetCustomMetaData = value; }

    /// <summary>What others have asked.</summary>
    public static void ShowHelp() => OnShowHelp?.Invoke();
    /// <summary>A conversation with the desk.</summary>
    public static void ShowContact() => OnShowContact?.Invoke();
    /// <summary>What the desk is to know of whoever writes.</summary>
    public static void SetCustomMetaData(string metaKey, string metaValue) => OnSetCustomMetaData?.Invoke(metaKey, metaValue);
}
