using System.Numerics;

namespace Popups;

/// <summary>A level is won: a few coins, and on to the next. The coins are the player's as soon as it is seen.</summary>
public sealed class ClearPopup : BasePopupHandler
{
    Label bonusCoinText = null!;
    Winners winners = null!;
    Node party = null!;
    OstrelRacePopupBanner race = null!;

    /// <summary>Takes along the confetti that falls already.</summary>
    public static Task AskAsync(int levelIndex, Node confetti)
    {
        var answer = PopupManager.ShowAsync(nameof(ClearPopup), levelIndex);
        (PopupManager.CurrentPopup as ClearPopup)?.party.Holds(confetti);
        return answer;
    }

    /// <summary>Lower where no race will stand below it.</summary>
    public static Node Build()
    {
        var down = OstrelRacePopupBanner.IsForPlayer ? 0 : 90;
        var root = Kit.Popup<ClearPopup>("", 530, closes: false, lift: -145 - down, parts: popup =>
        [
            Kit.Bold("Bonus", color: Kit.Soft).At(0, -150),
            Kit.Coin(1.8f, Shade.High).Turned(6).At(-98, -238),
            Golden("+").At(8, -238),
            popup.bonusCoinText = Golden("", TextAlign.Left).At(34, -238),
            Kit.MainButton("NEXT", popup.OnClickClose).At(0, -406),
        ]);
        var clear = root.Get<ClearPopup>()!;
        clear.winners = Winners.Build(Winners.OverPopup - down);
        clear.party = new Node("Party").Fill().Holds(Kit.Night(), clear.winners);
        root.Holds(clear.party, clear.race = OstrelRacePopupBanner.Build("clear_popup"));
        clear.party.ToBack();
        return root;
    }

    static Label Golden(string text, TextAlign align = TextAlign.Center)
    {
        var label = Kit.Bright(text, 96, Tone.Yellow.Line, align: align);
        label.Style = label.Style with { Color = Color.Of("#FFC21F") };
        return label;
    }

    protected override bool EndsLevel => true;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        var levelIndex = (int)param!;
        SimpleSound.Play(SoundName.clear_appear);
        VibrationHelper.PlayPreset(HapticPreset.MediumImpact);
        TitleHolder.title.Text = LocalizationHelper.Format("Level {0}", levelIndex + 1);
        bonusCoinText.Text = $"{ClearBonus.Of(levelIndex)}";
        ClearBonus.Give(levelIndex);
        SetTheme(levelIndex);
        var place = winners.Node.Anchored;
        winners.Node.Anchored = new Vector2(0, Winners.OverBoard);
        _ = winners.Node.MoveTo(place, 0.4f, Ease.OutBack);
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        race.Leave();
    }

    /// <summary>The party goes on until the map is there.</summary>
    public override void OnDidLeave()
    {
        base.OnDidLeave();
        party.SetParent(Scene.Kept.Root, keepPlace: false);
        party.Add<LastingPicture>().StayAsync().Forget();
    }
}
