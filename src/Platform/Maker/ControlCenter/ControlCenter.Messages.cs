using System.Net;

namespace Pexmora;

// Notes to the player: a question of the phone's own, and what it says.
public static partial class ControlCenter
{
    /// <summary>Of notes that come without one.</summary>
    const string NoteId = "fbmessage";

    /// <summary>The gift is the player's when they say "OK". Until then the note comes again.</summary>
    static void ShowAlert(Msg msg)
    {
        Debugger.Verbose("ControlCenter.ShowMessage - " + msg.idx);
        if (TextOf(msg) is not { } text) return;
        My.Open.Add(msg.idx);
        NativeInterface.ShowAlert(Plain(msg.title), text, "OK", isOk =>
        {
            My.Open.Remove(msg.idx);
            if (isOk) UseMessage(msg);
        });
    }

    static void InvokeMessageCallback(Msg msg) => (OnMessageArrived ?? ShowAlert)(msg);

    /// <summary>None where the note names a gift that there isn't.</summary>
    static string? TextOf(Msg msg)
    {
        var text = Plain(msg.desc);
        if (!msg.HasGift) return text;
        if (msg.Count is not { } count)
        {
            Debugger.Error($"ControlCenter.ShowMessage {msg.amount} is no number");
            return null;
        }
        Debugger.Assert(count > 0, "ControlCenter.ShowMessage amount is Zero");
        return NameOfGift(msg) is { } name ? $"{text}{(text == "" ? "" : "\n")}{name} x {count}" : null;
    }

    static string Plain(string? escaped) => WebUtility.UrlDecode(escaped) ?? "";

    /// <summary>A note that the phone brings is shown whether the player had it before or not.</summary>
    static void OnFIRMessageReceived(object? sender, FirebaseMessageArgs args)
    {
        Debugger.Verbose("ControlCenter::OnFIRMessageReceived - Message Received !!");
        var msg = args.Data.Count > 0 ? ReadNote(args.Data) : new Msg { idx = NoteId, title = args.NotificationTitle, desc = args.NotificationBody };
        if (!string.IsNullOrEmpty(msg.title) && !string.IsNullOrEmpty(msg.desc)) InvokeMessageCallback(msg);
    }

    static Msg ReadNote(IReadOnlyDictionary<string, string> data) => new()
    {
        idx = data.GetValueOrDefault("idx", NoteId),
        title = data.GetValueOrDefault("title"),
        desc = data.GetValueOrDefault("desc"),
        source = data.GetValueOrDefault("source"),
        item = data.GetValueOrDefault("item"),
        amount = data.GetValueOrDefault("amount"),
        url = data.GetValueOrDefault("url"),
    };
}
