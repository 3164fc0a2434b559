using KestromPlatform.Ump;
using Pexmora.Native;

namespace KestromModule.PexoConsent;

/// <summary>Stands in for the form in which the player says what ads may know of them. Both answers are as easy to give.</summary>
sealed class ConsentFormPanel : DeviceSheet
{
    const string Question = "This game shows ads. May we and our\npartners use data from this device,\nso that they fit you?";
    static readonly string[] Purposes = ["Keep notes on this device", "Choose ads that fit me", "Count which ads I see"];

    readonly Answer<bool[]> answer = new();
    SlideToggle[] choices = [];
    Node question = null!, details = null!;

    /// <summary>For each purpose, whether they allow it.</summary>
    public static async Task<bool[]> AskAsync()
    {
        var panel = Open<ConsentFormPanel>();
        panel.Show(PexoConsentBehaviour.Instance.Setting.Company);
        try { return await panel.answer.Task; }
        finally { panel.FadeAwayAsync().Forget(); }
    }

    void Show(string company)
    {
        choices = [.. Purposes.Select(text => Kit.AgreeRow(Kit.Bold(text, 32, room: 400, align: TextAlign.Left), 88))];
        Rise(652,
            Head(Kit.AppIcon(), "Ads and your data", company).At(0, -96),
            question = Kit.Box(0, 0,
                Kit.Text(Question, 34, room: 600).At(0, -254),
                Kit.Button(LocalizationHelper.GetString("No to ads"), Tone.Sky, () => AnswerAll(false), 276, 120, 50).At(-146, -420),
                Kit.Button(LocalizationHelper.GetString("Yes to ads"), Tone.Sky, () => AnswerAll(true), 276, 120, 50).At(146, -420),
                Choose().At(0, -552)),
            details = Kit.Box(0, 0,
                choices[0].At(0, -220), choices[1].At(0, -318), choices[2].At(0, -416),
                Kit.MainButton("SAVE", Save, Tone.Green, width: 576, height: 128, size: 56).At(0, -558)));
        details.Active = false;
        foreach (var (choice, isAllowed) in choices.Zip(ConsentRecord.Read())) choice.SetQuietly(isAllowed);
    }

    Label Choose()
    {
        var link = Kit.Link("<link=choose>Choose one by one</link>", 34);
        link.LinkClicked += _ => (question.Active, details.Active) = (false, true);
        return link;
    }

    void Save() => answer.Set([.. choices.Select(choice => choice.IsOn)]);
    void AnswerAll(bool allowed) => answer.Set([.. Purposes.Select(_ => allowed)]);

    /// <summary>Back to the question; from there, all stays as it was.</summary>
    public override void OnEscape()
    {
        if (question.Active) answer.Set(ConsentRecord.Read());
        else (question.Active, details.Active) = (true, false);
    }
}
