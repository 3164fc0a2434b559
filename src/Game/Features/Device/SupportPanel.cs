using Pexmora.Native;

namespace KestromPlatform.HelpHelpshift;

/// <summary>Stands in for the screens of a support desk: what others have asked, with the answers, and a place to write.</summary>
sealed class SupportPanel : DeviceSheet
{
    const int LatestNotes = 8;

    static readonly (string Question, string Answer)[] Questions =
    [
        ("How do I clear a level?", "Tap karts that have a free way out. Three of one color in the row drive off together. Empty all three boards to win. If the row fills up, you lose."),
        ("When do I get new hearts?", "You get one every 30 minutes, up to five, even while the game is closed. A level you clear costs none."),
        ("I'm stuck. What can I do?", "Undo brings your last kart back. Keep moves three karts out of the row. Shuffle mixes the karts on the board. Before a level, you can pick a Magnet or +1 Slot."),
        ("Can I play without internet?", "Yes, all levels work offline. You only need a connection for videos, the shop, races and the leaderboard."),
        ("How do I delete my account?", "On the map, open Settings and tap “{0}” at the bottom. Everything you have in the game goes with it."),
    ];

    /// <summary>First: the page with which it was opened. From there the way back leads to the game.</summary>
    Node questions = null!, answer = null!, conversation = null!, first = null!;
    Label question = null!, explanation = null!, notes = null!;
    TextInput note = null!;

    public static void ShowQuestions() => Open<SupportPanel>().Build(panel => panel.Turn(panel.questions));
    public static void ShowConversation() => Open<SupportPanel>().Build(panel => panel.ShowNotes());

    public override void OnEscape()
    {
        if (first.Active) this.FadeAwayAsync().Forget();
        else Turn(first);
    }

    void Build(Action<SupportPanel> show)
    {
        Rise(880, questions = BuildQuestions(), answer = BuildAnswer(), conversation = BuildConversation());
        note.Submitted += _ => Write();
        show(this);
        first = questions.Active ? questions : conversation;
    }

    void Turn(Node page)
    {
        foreach (var one in new[] { questions, answer, conversation }) one.Active = one == page;
    }

    Node BuildQuestions() => Kit.Box(0, 0,
        Top("Help", "What others have asked"),
        Kit.Box(0, 0, [.. Questions.Select((one, i) => Row(one.Question, one.Answer).At(0, -i * 106).Node)]).At(0, -224),
        Kit.Button("Close", Tone.Sky, OnEscape, 276, 96, 36).At(-146, -790),
        Kit.Button("Write to us", Tone.Sky, ShowNotes, 276, 96, 36).At(146, -790));

    PushButton Row(string text, string reply)
    {
        var row = PushButton.Build(text, ButtonShape.Plain(568, 92), Tone.Cream, () => Explain(text, reply));
        row.Top.Holds(
            Kit.Bold(text, 33, room: 460, align: TextAlign.Left).At(-254, 0),
            Kit.Sign("next", 0.9f, "#626EA6").At(244, 0));
        return row;
    }

    Node BuildAnswer() => Kit.Box(0, 0,
        Top("Help", "What others have asked"),
        Kit.Field(568, 506).At(0, -431).Holds(
            question = Kit.Bold("", 38, room: 508).At(0, 186),
            explanation = Paragraph(508, 340).At(0, -40)),
        Kit.Button("Back", Tone.Sky, OnEscape, 276, 96, 36).At(0, -790));

    /// <summary>A button that it names bears other words in other countries.</summary>
    void Explain(string text, string reply)
    {
        (question.Text, explanation.Text) = (LocalizationHelper.GetString(text), LocalizationHelper.Format(reply, LocalizationHelper.GetString("Delete account")));
        Turn(answer);
    }

    Node BuildConversation() => Kit.Box(0, 0,
        Top("Test desk", "Your notes stay on this device."),
        Kit.Field(568, 390).At(0, -373).Holds(BuildNotes()),
        note = Kit.Input(416, 96, 34, 1000, LocalizationHelper.GetString("Your note")).At(-76, -642),
        Kit.Button("OK", Tone.Green, Write, 138, 96, 42).At(215, -642),
        Kit.Button("Back", Tone.Sky, OnEscape, 276, 96, 36).At(0, -790));

    /// <summary>The last ones are seen; whoever pulls them down finds those before.</summary>
    Node BuildNotes()
    {
        notes = Paragraph(508, 0);
        (notes.HasTags, notes.Node.Pivot) = (false, Side.Bottom);
        notes.Node.Add<Fitter>(fitter => fitter.FitsWidth = false);
        var window = Kit.Box(508, 350, notes);
        window.Add<Image>(ground => ground.Color = Color.Clear);
        window.Add<Mask>();
        window.Add<ScrollView>(scroll => (scroll.Content, scroll.IsHorizontal) = (notes, false));
        return window;
    }

    void ShowNotes()
    {
        notes.Text = SupportDesk.Shared.Notes is { Count: > 0 } written
            ? string.Join("\n\n", written.TakeLast(LatestNotes))
            : LocalizationHelper.GetString("Tell us what would make\nthe game better for you!");
        notes.At(0, 0, Side.Bottom);
        Turn(conversation);
        note.StartTyping();
    }

    void Write()
    {
        if (!string.IsNullOrWhiteSpace(note.Text)) SupportDesk.Shared.Write(note.Text);
        note.Text = "";
        ShowNotes();
    }

    static Node Top(string name, string line) =>
        Head(Kit.Field(116, 116, Kit.Ink, 32).Holds(
            Kit.Field(107, 107, Color.Of(Tone.Blue.Top), 28), Kit.Sign("support", 1.9f, hole: Tone.Blue.Top)), name, line).At(0, -96);

    static Label Paragraph(float width, float height)
    {
        var label = Kit.Text("", 34);
        label.Node.Extent = new System.Numerics.Vector2(width, height);
        (label.Wraps, label.Place) = (true, TextPlace.Top);
        return label;
    }
}
