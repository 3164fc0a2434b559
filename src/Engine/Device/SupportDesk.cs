namespace Fennoway.Engine;

/// <summary>Stands in for the kit of a support desk. The game draws its screens, and what a player writes stays on this device.</summary>
public sealed class SupportDesk
{
    const string NotesKey = "SupportNotes";
    const int MostNotes = 50;

    Action showQuestions = () => { }, showConversation = () => { };

    /// <summary>The one that this device has.</summary>
    public static SupportDesk Shared => Run.Get<SupportDesk>();

    /// <summary>What the desk is to know of whoever writes.</summary>
    public IReadOnlyDictionary<string, string> Player { get; set; } = new Dictionary<string, string>();
    /// <summary>Where answers could reach them.</summary>
    public string PushToken { get; set; } = "";

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<string> Notes => Json.Read<string[]>(SettingsStore.GetString(NotesKey, "[]"))!;

    public void Write(string note)
    {
        SettingsStore.SetString(NotesKey, Json.Write(Notes.Append(note).TakeLast(MostNotes)));
        SettingsStore.Save();
    }

    public void Connect(Action questions, Action conversation) => (showQuestions, showConversation) = (questions, conversation);
    public void ShowQuestions() => showQuestions();
    public void ShowConversation() => showConversation();
}
